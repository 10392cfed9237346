import { ModuleMgr } from '../../extras/framework/services/moduleMgr';
import { EngineUIResHelper } from '../../extras/framework/ui/engineUIResHelper';
import { UIGridManager } from '../../extras/ui/anchors/uiGridManager';
import { UIMenuManager } from '../../extras/ui/anchors/uiMenuManager';
import { AsyncFguiPanel } from '../../extras/ui/components/asyncFguiPanel';
import { ClickOutPanelCloseDecorator } from '../../extras/ui/decorators/clickOutPanelCloseDecorator';
import { DefaultPanelOpenEffectDecorator } from '../../extras/ui/decorators/defaultPanelOpenEffectDecorator';
import { DynamicPanelBgDecorator } from '../../extras/ui/decorators/dynamicPanelBgDecorator';
import type { AppButton } from '../../extras/ui/library/appButton';
import type { AppMovieClip } from '../../extras/ui/library/appMovieClip';
import type { AppUILibrary } from '../../extras/ui/library/appUILibrary';
import { UILibManager } from '../../extras/ui/library/uiLibManager';
import { PagedListRender } from '../../extras/ui/list/pagedListRender';
import { AsyncLoadPanel } from '../../extras/ui/panels/asyncLoadPanel';
import { BaseGuiPanel } from '../../extras/ui/panels/baseGuiPanel';
import { ImageContainer } from '../../extras/ui/pictures/imageContainer';
import { TextureText } from '../../extras/ui/pictures/textureText';
import { RedPointNode } from '../../extras/ui/redDots/redPointNode';
import { AppPanel } from '../../extras/ui/scroll/appPanel';
import { SimpleAppPanel } from '../../extras/ui/scroll/simpleAppPanel';
import { AsyncEuiPanel } from '../../extras/ui/skins/asyncEuiPanel';
import type { BaseEuiComponent } from '../../extras/ui/skins/baseEuiComponent';
import { UIBgAdapterUtil } from '../../extras/ui/skins/uiBgAdapterUtil';
import { SystemPanels } from '../../extras/ui/system/systemPanels';
import { FloatTipsManager } from '../../extras/ui/tips/floatTipsManager';
import type { alertView } from '../../interface/common';
import { Sprite } from '../../src/engine/display/sprite';
import { TextField } from '../../src/engine/display/text';
import { Touch } from '../../src/engine/display/touch';
import type { Bound } from '../../src/engine/toolkit/bound';
import type { GComponent } from '../../src/engine/toolkit/component';
import type { GList } from '../../src/engine/toolkit/list';
import type { GObject } from '../../src/engine/toolkit/object';
import { UIPackage } from '../../src/engine/toolkit/package';
import type { PackageData } from '../../src/engine/toolkit/packageData';
import { addSampleLibrary, SHEET } from './sampleLibrary';

const flower = (i: number) => `resource/flower/icon/${40011001 + (i % 10)}.png`;

function loadLibrary(): Promise<AppUILibrary> {
  const name = addSampleLibrary();
  return new Promise((done, fail) => {
    const { instance } = UILibManager;
    instance.loadUILib(name, () => done(instance.getUiLib(name)!), null, fail);
  });
}

/** A text that can be tapped. */
function tapText(layer: Sprite, text: string, x: number, y: number, tap: () => void): TextField {
  const field = layer.addChild(new TextField(text));
  Object.assign(field, { fontSize: 32, color: '#5a4632', underline: true });
  field.pos(x, y).on(Touch.CLICK, tap);
  return field;
}

/** A package of its own for what a module and a list show. */
const sample = {
  id: 'extras00',
  name: 'extras',
  atlases: [],
  items: [
    {
      type: 'component',
      id: 'cell',
      name: 'cell',
      width: 500,
      height: 70,
      children: [{ kind: 'text', name: 'title', x: 20, y: 15, width: 460, height: 40, size: 28, color: '#5a4632' }],
    },
    {
      type: 'component',
      id: 'main',
      name: 'extrasMain',
      width: 750,
      height: 1334,
      opaque: false,
      children: [
        { kind: 'graph', name: 'back', x: 105, y: 250, width: 540, height: 700, shape: 'rect', color: '#fffaee' },
        {
          kind: 'list',
          name: 'list',
          x: 125,
          y: 270,
          width: 500,
          height: 660,
          item: 'cell',
          layout: 'column',
          scroll: { direction: 'vertical' },
        },
      ],
    },
  ],
} as unknown as PackageData;

class ModulePanel extends BaseGuiPanel {
  constructor() {
    super(1, 'extras');
  }
  protected onBindComponents(): void {}
  protected onOpen(): void {}
  protected onClose(): void {}
  protected onInited(): void {
    const draw = (cell: GObject, text: string) => {
      cell.text = text;
    };
    const rows = Array.from({ length: 25 }, (_, i) => `${i + 1} · pull up for more`);
    new PagedListRender(this.ui!.getChild('list') as GList, draw).renderPage(rows, 12);
  }
  protected onDispose(): void {}
  protected setListeners(): void {}
  protected onAddDecorators(): void {
    this.addDecorator(new DefaultPanelOpenEffectDecorator());
  }
}

class AlertPanel extends AsyncFguiPanel {
  protected bindFGuiComponents(): void {}
  protected override onAddDecorators(): void {
    this.addDecorator(new DynamicPanelBgDecorator('resource/panelbg/season_spring.jpg'));
  }
  protected override onInited(): void {
    const { txt_tip, btn_sure, btn_canel } = this.ui as Bound<typeof alertView>;
    txt_tip.text = 'Sow the field?';
    btn_sure.sure.text = 'Yes';
    btn_canel.text = 'No';
    for (const button of [btn_sure, btn_canel]) button.onClick(() => this.closeMe());
  }
}

class Picture extends ImageContainer {
  constructor() {
    super();
    this.size(120, 120);
  }
  updateItem(source: string): void {
    this.setSource(source);
  }
  reset(): void {
    this.setSource(null);
  }
}

const skin = {
  skin: 'sample',
  width: 750,
  height: 1334,
  states: ['night'],
  state2GIds: [1, 2],
  children: [
    {
      gId: 1,
      class: 'Rect',
      props: { left: 60, right: 60, top: 300, height: 500, fillColor: '#fffaee' },
      state2Prop: { night: { fillColor: '#33406b' } },
    },
    {
      gId: 2,
      class: 'Label',
      props: { id: 'lab_title', text: 'Day', horizontalCenter: 0, y: 340, fontSize: 44, color: '#5a4632' },
      state2Prop: { night: { text: 'Night', color: '#ffffff' } },
    },
    { gId: 3, class: 'Image', props: { id: 'bloom', source: flower(2), x: 315, y: 440, width: 120, height: 120 } },
    { gId: 4, class: 'Image', props: { id: 'btn_turn', source: flower(5), x: 315, y: 640, width: 120, height: 120 } },
  ],
  tweens: [
    {
      id: 'sway',
      props: { loop: true },
      items: [
        {
          target: 'bloom',
          nodes: [200, 430, 315].map((x) => ({
            type: 'To',
            selfProps: { duration: '700', ease: 'sineInOut' },
            targetProps: { x },
          })),
        },
      ],
    },
  ],
};

export const samples: Record<string, (layer: Sprite) => unknown> = {
  async library(layer) {
    const library = await loadLibrary();
    const add = <Node extends Sprite>(item: string, x: number, y: number) =>
      layer.addChild(library.getItem(item)!).pos(x, y) as Node;
    add('panel', 60, 100);
    add<AppMovieClip>('bloom', 170, 160).play();
    add('title', 40, 330);
    add('field', 40, 400);
    const prompt = library.getItem('confirmpanel')!;
    for (const [i, name] of ['btn_confirm', 'btn_cancel'].entries()) {
      const button: AppButton = prompt.getChildByName(name);
      layer.addChild(button.pos(60 + 200 * i, 500)).enabled = i === 0;
    }
  },

  async prompts(layer) {
    await loadLibrary();
    const tell = (text: string) => () => SystemPanels.showSuccessPanel(text);
    const ask = () =>
      SystemPanels.showConfirmPanel('Plant <font color="#E0526F">roses</font>?', tell('Yes'), tell('No'));
    tapText(layer, 'Ask again', 60, 100, ask);
    tapText(layer, 'Load for two seconds', 60, 160, () => {
      SystemPanels.showLoading('sample');
      setTimeout(() => SystemPanels.closeLoading('sample'), 2000);
    });
    ask();
  },

  async panels(layer) {
    const library = await loadLibrary();
    const open = () => {
      const panel = new AsyncLoadPanel(library.libPackageName, 'panel');
      panel.addDecorator(new DefaultPanelOpenEffectDecorator());
      panel.addDecorator(new ClickOutPanelCloseDecorator());
      panel.showWithCallback(() => panel.getContent()!.parent!.pos(200 + 40 * Math.random(), 500));
    };
    tapText(layer, 'One more (a tap beside closes it)', 60, 100, open);
    open();
    open();
  },

  component() {
    const createInstance = () => UIPackage.createObject('common', 'alertView') as GComponent;
    new AlertPanel({ pkgName: 'common', createInstance }).showWithCallback();
  },

  module() {
    UIPackage.add('', sample);
    const modules = new ModuleMgr();
    ModuleMgr.registerModuleMgr(modules);
    modules.register(1, ModulePanel);
    modules.openModule(1);
  },

  scroll(layer) {
    const panel = new AppPanel(false, true);
    layer.addChild(panel.size(480, 700).pos(60, 150));
    panel.setupAppPanel(4);
    new SimpleAppPanel(panel, Picture).updateAppPanel(Array.from({ length: 200 }, (_, i) => flower(i)));
    tapText(layer, 'To the end', 60, 90, () => panel.setVScrollValue(9999, true));
  },

  async skin() {
    EngineUIResHelper.instance.regEuiSkin(skin);
    const panel = new AsyncEuiPanel('sample') as AsyncEuiPanel & Record<string, any>;
    panel.showWithCallback(() => {
      const view = panel.getContent() as BaseEuiComponent;
      panel.sway.play();
      panel.btn_turn.on(Touch.CLICK, () => {
        view.currentState = view.currentState ? null : 'night';
      });
    });
  },

  pictures(layer) {
    const back = layer.addChild(new ImageContainer().setSource('resource/panelbg/season_spring.jpg'));
    UIBgAdapterUtil.addBg(back);
    addSampleLibrary();
    const text = layer.addChild(new TextureText(`${SHEET}_`));
    text.pos(375, 300);
    let count = 0;
    setInterval(() => text.updateText(String(count++), null, -14, 1), 100);
  },

  anchors(layer) {
    for (let i = 0; i < 9; i++) {
      const mark = new ImageContainer().setSource(flower(i)).size(100, 100) as ImageContainer;
      layer.addChild(mark.pos(20 + 305 * (i % 3), 20 + 597 * Math.floor(i / 3)));
      UIGridManager.instance.addGridObject(mark);
    }
    const menu = new Sprite().size(240, 120);
    menu.graphics.drawRoundRect(0, 0, 240, 120, 20, '#fffaee');
    menu.addChild(new TextField('A menu')).pos(20, 20);
    UIMenuManager.instance.init('tips');
    tapText(layer, 'Open a menu here', 400, 900, () => UIMenuManager.instance.showMenu(menu));
  },

  tips(layer) {
    const tips = FloatTipsManager.instance;
    tips.setTipsCount(3);
    const back = () => {
      const node = new Sprite().size(320, 60);
      node.graphics.drawRoundRect(0, 0, 320, 60, 30, '#5a4632', 0.8);
      return node;
    };
    tips.setCustomTipsCfg(0xffffff, 1500, 28, 0, undefined, back);
    const show = () => tips.itemNotEnough();
    tapText(layer, 'Show a tip', 60, 100, show);
    show();
  },

  redDots(layer) {
    const [root, ...leaves] = [0, 1, 2].map((i) => {
      const node = new RedPointNode();
      const dot = new Sprite().pos(50, 115 + 70 * i);
      dot.graphics.drawEllipse(0, 0, 12, 12, '#E0526F');
      node.addRedViewItem(layer.addChild(dot));
      return node;
    });
    tapText(layer, 'Red while one below is', 80, 95, () => {});
    for (const [i, leaf] of leaves.entries()) {
      let isRed = i === 0;
      root.addChild(leaf);
      leaf.setSelfRedStatus(isRed);
      tapText(layer, 'Tap to change', 120, 165 + 70 * i, () => leaf.setSelfRedStatus((isRed = !isRed)));
    }
  },
};
