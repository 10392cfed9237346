import type { dBRankView, dbMyRankItem } from '../../../../interface/dragonboat';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { type RankEntry, showPlain, showPodium } from '../../../widgets/ranks';
import { EventPage } from '../pages/eventPage';
import { dragonBoatPlan } from './plan';

const ON_STEPS = 3;
const NOWHERE = -1;
type Row = Bound<typeof dbMyRankItem>;

/** Who has won most on the river. */
export class DragonBoatRankMediator extends EventPage<Bound<typeof dBRankView>> {
  protected readonly functionId = dragonBoatPlan.functionId;
  private rows!: ItemListRender<RankEntry, Row>;

  protected begin(activity: Cfg<'Activity'>): void {
    const { ui } = this;
    const { activityId } = activity;
    const target = Mgr.cfg.getRankActivityPoint(activityId);
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_db3.png');
    ui.desLab2.text = clientText(Words.boatCoinsToRank, target);
    this.addClickEvent(ui.btn_info, () => Mgr.module.openModule(ModuleId.RankRewardModule, activity));
    this.rows = this.list(ui.list, this.drawRow);
    this.listen(ActivityCmd.DRAGON_BOAT_MAP_INFO, () => controllers.events.getRankActivity(activityId));
    this.showWith(ActivityCmd.RANK_ACTIVITY_UPDATE, ui.myInfo);
    this.listen(ActivityCmd.RANK_ACTIVITY_UPDATE, this.draw);
    this.draw();
    controllers.events.getDBMapInfo(activityId);
  }

  private draw(): void {
    const { ui, activityId } = this;
    const { User, Activity } = Mgr.data;
    const entries = Activity.getRank(activityId);
    const own = entries.find(({ id }) => id === User.userId);
    showPodium(this, ui, entries);
    ui.podium_empty.visible = entries.length === 0;
    this.rows.render(entries.slice(ON_STEPS));
    this.drawRow(ui.myInfo, own ?? { index: NOWHERE, value: Activity.DragonBoat.point, user: User.myUserInfo });
  }

  private drawRow(row: Row, { index, value, user }: RankEntry): void {
    row.rankLab.text = index === NOWHERE ? clientText(Words.notOnRanking) : String(index + 1);
    row.valueLab.text = String(value);
    showPlain(row.nameLab, user?.name ?? '');
    showHead(this, row.head, user);
  }
}
