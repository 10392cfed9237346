import { Loggers } from '../../../src/core/framework/log/loggers';
import { InputField } from '../../../src/engine/display/inputField';
import { Sprite } from '../../../src/engine/display/sprite';
import { TextField } from '../../../src/engine/display/text';
import type { TweenGroup } from '../../framework/tween/tweenGroup';
import { EngineUIResHelper, type SkinDescription, type SkinNode } from '../../framework/ui/engineUIResHelper';
import { ImageContainer } from '../pictures/imageContainer';
import { EuiImageButtonUtil } from './euiImageButtonUtil';
import { Rect } from './rect';
import { skinClasses } from './skinClasses';
import { type Anchors, anchor, applyProps, defaultProps, type SkinProps } from './skinProps';
import { buildTweenGroup, type SkinTween } from './skinTweens';

/** Answers the node to use instead of what was built. */
export type ChildBuilder = (id: string | undefined, built: Sprite, node: SkinNode) => Sprite;

/**
 * Builds itself from the description of a skin: its children, its animations, and view states that change some of the
 * children's properties. Children and animations with an id are members of the component under that id.
 */
export class BaseEuiComponent extends Sprite {
  private readonly skin: SkinDescription;
  private readonly nodes = new Map<string | number, Sprite>();
  private readonly anchors = new Map<Sprite, Anchors>();
  private readonly tweenGroups: TweenGroup[] = [];
  private state: string | null = null;

  constructor(
    readonly skinName: string,
    private readonly customChildBuilder: ChildBuilder | null = null,
  ) {
    super();
    const skin = EngineUIResHelper.instance.getEuiSkinCfg(skinName);
    if (!skin) throw new Error(`skin ${skinName} isn't registered`);
    this.skin = skin;
    this.buildComponent();
    EuiImageButtonUtil.wrapButtons(this);
  }

  get currentState(): string | null {
    return this.state;
  }
  /** A name that the skin doesn't know leaves the component in its base look. */
  set currentState(name: string | null) {
    if (this.state) {
      this.eachChanged(this.state, (node, changed) => {
        const names = Object.keys(changed);
        return Object.fromEntries(names.map((prop) => [prop, node.props?.[prop] ?? defaultProps[prop]]));
      });
    }
    this.state = null;
    if (!name || !this.skin.states?.includes(name)) return;
    this.state = name;
    this.eachChanged(name, (_node, changed) => changed);
  }

  setListeners(on: boolean): void {
    this.onSetListeners(on, on ? 'on' : 'off');
  }

  protected onSetListeners(_on: boolean, _method: 'on' | 'off'): void {}

  protected buildComponent(): void {
    const { width = 0, height = 0, children = [], tweens = [] } = this.skin;
    this.size(width, height);
    this.fillChildren(this, children);
    this.layOut();
    for (const tween of tweens) this.buildTween(tween);
  }

  protected fillChildren(parent: Sprite, children: SkinNode[] = []): void {
    for (const child of children) {
      const built = this.buildChild(child);
      if (built) parent.addChild(built);
    }
  }

  protected buildChild(node: SkinNode): Sprite | null {
    const build = Object.hasOwn(builders, node.class) ? builders[node.class] : buildCustomCls;
    const made = build(node);
    if (!made) return null;
    const { id, name } = node.props ?? {};
    // A group is as large as its children before it is told otherwise.
    this.fillChildren(made, node.children);
    this.write(made, node.props ?? {});
    // A picture may know its size only now.
    if (made instanceof ImageContainer) made.on(ImageContainer.COMPLETE, this.layOut, this);
    const built = this.customChildBuilder?.(id, made, node) ?? made;
    this.nodes.set(node.gId, built);
    if (id) (this as any)[id] = built;
    if (id && !name) built.name = id;
    return built;
  }

  protected buildTween(tween: SkinTween): void {
    const group = buildTweenGroup(tween, this, this.skinName);
    (this as any)[tween.id] = group;
    this.tweenGroups.push(group);
  }

  protected override sizeChanged(): void {
    this.layOut();
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return;
    this.setListeners(false);
    for (const group of this.tweenGroups) group.reset();
    this.nodes.clear();
    this.anchors.clear();
    super.destroy(withChildren);
  }

  /** Writes what `props` answers for each child that the state changes. */
  private eachChanged(state: string, props: (node: SkinNode, changed: SkinProps) => SkinProps): void {
    for (const id of this.skin.state2GIds ?? []) {
      const node = this.skin.gId2ChildNode?.[id];
      const built = this.nodes.get(id);
      const changed = node?.state2Prop?.[state];
      if (node && built && changed) this.write(built, props(node, changed));
    }
    this.layOut();
  }

  private write(node: Sprite, props: SkinProps): void {
    this.anchors.set(node, { ...this.anchors.get(node), ...applyProps(node, props) });
    if (node instanceof Rect) node.updateRect();
  }

  private layOut(): void {
    for (const [node, anchors] of this.anchors) {
      if (node.parent) anchor(node, anchors, node.parent.width, node.parent.height);
    }
  }
}

function buildLabel<Label extends TextField>(label: Label, { props = {} }: SkinNode): Label {
  return Object.assign(label, { fontSize: 30, color: '#FFFFFF', wordWrap: !!props.width });
}

const builders: Record<string, (node: SkinNode) => Sprite> = {
  Image: () => new ImageContainer(),
  Label: (node) => buildLabel(new TextField(), node),
  TextInput: (node) => buildLabel(new InputField(), node),
  Group: () => new Sprite(),
  Rect: () => new Rect(),
};

function buildCustomCls({ class: name, props }: SkinNode): Sprite | null {
  const Type = skinClasses.get(name);
  if (!Type) Loggers.error(`cannot find skin class!${name}`);
  return Type ? new Type(props?.skinName) : null;
}

/** A component inside of another one's skin, or by itself. */
export class InternalEuiComponent extends BaseEuiComponent {}
