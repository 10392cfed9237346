import { features } from '../../../core/session/features';
import type { GObject } from '../../../engine/toolkit/object';
import { bottomRoutes, menuRoutes, type Route } from './buttons';
import type { IconColumns } from './iconColumns';
import type { UI_main } from './ui';

type Button = { readonly visible: boolean; readonly redPoint: GObject };

/** The red dots of the main screen: the features say when their icon or button has something for the player. */
export class RedDots {
  /** The entries of the menu page and the buttons at the bottom, by their functions. */
  private readonly menu: ReadonlyMap<number, Button>;
  private readonly bottom: ReadonlyMap<number, Button>;
  private readonly heard = new Set<string>();

  constructor(
    private readonly ui: UI_main,
    private readonly icons: IconColumns,
    private readonly listen: (notification: string, look: () => void) => void,
  ) {
    const { btn_guild, btn_friend } = ui.buttom;
    const entries = Object.entries(menuRoutes) as [keyof typeof menuRoutes, Route][];
    this.menu = new Map(entries.map(([name, route]) => [route.function, ui.hallPage[name]]));
    this.bottom = new Map([
      [bottomRoutes.btn_guild.function, btn_guild],
      [bottomRoutes.btn_friend.function, btn_friend],
    ]);
  }

  /** Looks again at all dots, or at those that a notification is about. Features may have brought more of them since. */
  update(told?: string): void {
    for (const [id, rule] of features.flatMap(({ iconDots = {} }) => Object.entries(iconDots))) {
      for (const name of rule.on) this.hear(name);
      if (!told || rule.on.includes(told)) this.show(Number(id), rule.isDue());
    }
    // Newcomers don't have all entries yet.
    const isDue = ({ visible, redPoint }: Button) => visible && redPoint.visible;
    this.ui.top.btn_menu.redPoint.visible = [...this.menu.values()].some(isDue);
  }

  private hear(notification: string): void {
    if (this.heard.has(notification)) return;
    this.heard.add(notification);
    this.listen(notification, () => this.update(notification));
  }

  private show(functionId: number, isDue: boolean): void {
    this.icons.iconOf(functionId)?.showRed(isDue);
    const button = this.menu.get(functionId) ?? this.bottom.get(functionId);
    if (button) button.redPoint.visible = isDue;
  }
}
