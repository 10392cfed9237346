import type { guildPlantItem, guildPlantView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { FixedItemId } from '../../../../core/config/ids';
import { Paths } from '../../../../core/framework/assets/paths';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { serverTime } from '../../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../../core/framework/time/timeUtil';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { Busy } from '../../../../core/session/requests/busy';
import { LayerManager } from '../../../../core/ui/layers/layerManager';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { CoreFunction } from '../../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showAmount } from '../../../../widgets/amounts';
import { PagedList } from '../../../../widgets/pagedList';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { canPay } from '../../../../widgets/render/prices';
import type { GuildPlantInfo } from '../../guildRecords';
import { nextFlower, potPeriod } from '../../rules/pots';
import { HouseRender } from '../house';
import { SeedChoice } from './seedChoice';

type Cell = Bound<typeof guildPlantItem>;
const PAGE = { locked: 0, openable: 1, empty: 2, growing: 3 } as const;
const PER_PAGE = 6;
/** The middles of the pots of a page. */
const PLACES = { x: [171, 375, 579], y: [462, 882] };

const potImage = (level: number) => Paths.getGuildImg(`guild_flower_port${level}`);

/** The pots in the greenhouse of the guild: a flower that was planted once opens again and again. */
export class GuildPlantingMediator extends HouseRender<Bound<typeof guildPlantView>> {
  private pots!: PagedList<number, Cell>;
  private seeds!: SeedChoice;
  private page = 0;
  private isFilled = false;
  /** Cells in which something grows, with the numbers of their pots. */
  private growing = new Map<Cell, number>();

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    Object.assign(this, { page: 0, isFilled: false, growing: new Map() });
    textureMgr.addPanelBg(ui.bgLoader, 'guild_plant_bg.png');
    textureMgr.addPanelBg(ui.pLoader1, 'panel.png');
    textureMgr.addPanelBg(ui.pLoader2, 'panel.png');
    renderLoader(textureMgr, ui.iconImg, FixedItemId.GuildCoin);
    showAmount(this, ui.countLab, FixedItemId.GuildCoin);
    this.pots = new PagedList<number, Cell>(this, ui, {
      perPage: PER_PAGE,
      draw: (cell, index) => this.draw(cell, index),
      turned: (page) => {
        this.page = page;
        this.showButtons();
      },
    });
    this.seeds = new SeedChoice(this, ui.rect);
    this.addClickEvent(ui.btn_get, () => this.harvest(this.onPage.filter((pot) => held(pot) > 0)));
    this.addClickEvent(ui.btn_do, this.plantAll);
    this.showWith(GuildCmd.GUILD_PLANTING_UPDATE, ui.btn_get, ui.btn_do);
    this.listen(GuildCmd.GUILD_PLANTING_UPDATE, this.update);
    this.listen(GuildCmd.GUILD_PLANTING_UP, this.shine);
    this.every(1000, this.tick);
    controllers.guild.getPlantInfo();
  }

  private update(): void {
    if (this.isFilled) this.pots.fresh();
    else {
      this.isFilled = true;
      this.pots.render(Array.from({ length: Mgr.data.Guild.pots.getMaxFlowerPot() }, (_, i) => i + 1));
    }
  }

  private get onPage(): GuildPlantInfo[] {
    const { pots } = Mgr.data.Guild;
    const first = this.page * PER_PAGE + 1;
    const count = this.isFilled ? Math.min(PER_PAGE, pots.getMaxFlowerPot() + 1 - first) : 0;
    return Array.from({ length: count }, (_, i) => pots.getPlantInfo(first + i));
  }

  private showButtons(): void {
    this.ui.btn_get.grayed = !this.onPage.some((pot) => held(pot) > 0);
    this.ui.btn_do.grayed = !this.onPage.some(isFree);
  }

  // Pots

  private draw(cell: Cell, index: number): void {
    const { pots, info } = Mgr.data.Guild;
    const pot = pots.getPlantInfo(index);
    this.growing.delete(cell);
    const opensAt = Mgr.cfg.getFlowerPlantUnlockLevel(index);
    if (pot.level === 0) {
      const isOpenable = opensAt <= info.level;
      cell.status.selectedIndex = isOpenable ? PAGE.openable : PAGE.locked;
      cell.desLab.text = clientText(Words.opensAtGuildLevel, opensAt);
      cell.btn_unlock.text = clientText(Words.unlock);
    } else {
      cell.status.selectedIndex = pot.flowerId ? PAGE.growing : PAGE.empty;
      const canRise = Mgr.cfg.row('GuildPlantLevel', pot.level + 1) !== undefined;
      cell.canUp.selectedIndex = canRise ? 0 : 1;
      cell.btn_up.text = clientText(canRise ? Words.upgrade : Words.topLevel);
      cell.btn_up.grayed = !canRise;
      if (pot.flowerId) {
        this.textureMgr.addGLoader(cell.flowerLoader, Paths.getFarmFlower(`${pot.flowerId}_2`));
        cell.nameLab.text = Mgr.cfg.getItemName(pot.flowerId);
        this.growing.set(cell, index);
      }
      this.showTime(cell, pot);
    }
    this.textureMgr.addGLoader(cell.portLoader, potImage(pot.level || 1));
    this.addClickEvent(cell.btn_unlock, () => this.unlock(index));
    this.addClickEvent(cell.btn_up, () => this.raise(index));
    this.addClickEvent(cell.rect, () => this.tapPot(index), false);
  }

  /** How many flowers wait, and when the next one opens. */
  private showTime(cell: Cell, pot: GuildPlantInfo): void {
    const row = Mgr.cfg.row('GuildPlantLevel', pot.level);
    if (!row) return;
    const count = held(pot);
    cell.countLab.text = clientText(Words.obtainable, HtmlUtil.getAntiNumText(count, row.store));
    cell.timeLab.visible = pot.flowerId > 0 && count < row.store;
    const now = serverTime();
    const next = nextFlower(pot.time, potPeriod(Config.guildOtherCfg.guildPlantTime, row), now);
    cell.timeLab.text = TimeUtil.secondsToHMS((next - now) / 1000);
  }

  private tick(): void {
    this.seeds.check();
    if (this.growing.size === 0) return;
    for (const [cell, index] of this.growing) this.showTime(cell, Mgr.data.Guild.pots.getPlantInfo(index));
    this.showButtons();
  }

  private tapPot(index: number): void {
    const pot = Mgr.data.Guild.pots.getPlantInfo(index);
    if (pot.level === 0) return;
    if (held(pot) > 0) this.harvest([pot]);
    else this.seeds.open([index]);
  }

  private harvest(pots: readonly GuildPlantInfo[]): void {
    if (pots.length > 0) controllers.guild.plantGet(pots.map(({ index }) => index));
  }

  private plantAll(): void {
    const free = this.onPage.filter(isFree).map(({ index }) => index);
    if (free.length > 0) this.seeds.open(free);
    else Msg.promptText(Words.collectBloomsFirst);
  }

  private unlock(index: number): void {
    const { guildPlantCost } = Config.guildOtherCfg;
    CoreFunction.alert({
      content: clientText(Words.askUnlock, HtmlUtil.getCostItems(guildPlantCost)),
      okFunc: () => canPay(guildPlantCost) && controllers.guild.plantUnlock(index),
    });
  }

  private raise(index: number): void {
    // The pot that is getting better has another price afterwards.
    if (Busy.sent('C_GUILD_PLANT_UPGRADE').some(({ indexId }) => indexId === index)) return;
    const { pots, info } = Mgr.data.Guild;
    const pot = pots.getPlantInfo(index);
    if (index > (Mgr.cfg.row('GuildLevel', info.level)?.flowerpotNum ?? 0)) Msg.promptText(Words.guildLevelTooLow);
    else if (pot.level === 0 || !Mgr.cfg.row('GuildPlantLevel', pot.level + 1)) return;
    else if (held(pot) > 0) Msg.promptText(Words.collectBloomsFirst);
    else Mgr.module.openModule(ModuleId.GuildPlantingUpModule, index);
  }

  /** The pot that gets better shines. */
  private shine(index: number): void {
    const { ui } = this;
    const place = (index - 1) % PER_PAGE;
    const point = ui.localToGlobal(PLACES.x[place % 3], PLACES.y[Math.floor(place / 3)]);
    const { x, y } = LayerManager.instance.get2dLayerByType('popup')!.globalToLocal(point);
    ui.touchable = false;
    const end = () => {
      ui.touchable = true;
    };
    this.playOnce('guang', 'animation', end, x, y);
  }
}

const held = ({ index }: GuildPlantInfo): number => Mgr.data.Guild.pots.getPlantCount(index);
/** Something can be planted there: it is empty, or nothing has opened yet. */
const isFree = (pot: GuildPlantInfo): boolean => pot.level > 0 && held(pot) === 0;
