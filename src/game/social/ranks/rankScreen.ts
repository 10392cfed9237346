import type { flowerRankListItem, flowerRankRewardItem, flowerRankView } from '../../../../interface/flowerrank';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { RankInfo } from '../../../core/session/records/rankInfo';
import { Busy } from '../../../core/session/requests/busy';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { ButtonStyle, coverWindow, renderBtn, renderSaveLab, turnsPage } from '../../../widgets/render/fit';
import { renderLoader, renderLoaderByAtlas } from '../../../widgets/render/itemIcons';
import { Tabs } from '../../../widgets/tabs';
import { headTitle } from '../profile/headTitle';
import { openProfile, Profile } from '../profile/openProfile';
import type { FlowerRankData } from './flowerRankData';
import { type Measure, measures, NO_RANK } from './measures';

type Band = Cfg<'RankFlower'>;
type Shown = Omit<FlowerRankData, 'parseRankData'>;

const FIRST = 1;
const MEDALS = 3;
const NAME_WIDTH = 200;

const rankText = (rank: number) => (rank === NO_RANK ? clientText(Words.notRanked) : String(rank));

/** The week's best gardeners by four measures, and what a place brings. */
export class FlowerRankMediator extends BaseRender<Bound<typeof flowerRankView>> {
  /** Each Monday the ranks begin anew. */
  override readonly isDaily = true;
  private measure: Measure = measures[0];
  /** Each measure is asked for once. */
  private readonly shown = new Map<string, Shown>();
  private hasClaimed = false;
  private ranks!: ItemListRender<RankInfo>;
  private rewards!: ItemListRender<Band>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const { showView } = ui;
    this.shown.clear();
    this.hasClaimed = false;
    renderBtn(ui.btn_show, clientText(Words.viewRewards), ButtonStyle.green);
    showView.titleLab.text = clientText(Words.viewRewards);
    showView.desLab.text = clientText(Words.weeklyRankingRewards);
    coverWindow(showView.rect, ui);
    turnsPage(showView);
    showView.visible = false;
    for (const part of ['bg2', 'bg3', 'bg4', 'icon2', 'icon3', 'desLab'] as const)
      showView.rewardOne[part].visible = false;
    this.ranks = this.list(ui.rankList, this.drawRank);
    this.rewards = this.list(showView.rewardList, this.drawReward);
    showHead(this, ui.head, Mgr.data.User.myUserInfo);
    this.addClickEvent(ui.btn_show, () => this.showRewards(true));
    for (const part of [showView.btn_close, showView.rect])
      this.addClickEvent(part, () => this.showRewards(false), part !== showView.rect);
    const tabs = [ui.tab1, ui.tab2, ui.tab3, ui.tab4];
    for (const [i, { words }] of measures.entries()) tabs[i].text = clientText(words);
    this.listen(MainCmd.FlowerRankUpdate, this.take);
    new Tabs(this, tabs, (page) => this.choose(measures[page])).select(0);
    // The line may break after any of them was asked for.
    this.questions.push(() => this.shown.has(this.measure.type) || this.ask());
  }

  private choose(measure: Measure): void {
    this.measure = measure;
    this.showPicture(this.ui);
    const [first, ...others] = Mgr.cfg.rows(measure.table);
    const { rewardOne } = this.ui.showView;
    if (first) this.drawThing(rewardOne, first);
    this.rewards.render(others);
    if (this.shown.has(measure.type)) this.draw();
    else this.ask();
  }

  /** While another measure is on its way, this one waits for it. */
  private ask(): void {
    if (!Busy.isWorking('C_RANK_CYCLE')) controllers.main.getRankInfo(this.measure.type);
  }

  private take(rank: Shown): void {
    this.shown.set(rank.asked, rank);
    if (!rank.isGetReward && !this.hasClaimed) {
      // One claim is for all measures.
      this.hasClaimed = true;
      controllers.main.getLastRank();
    }
    const { type } = this.measure;
    if (this.shown.has(type)) this.draw();
    // It has waited for another one.
    else if (Mgr.data.Main.FlowerRank.asked !== type) this.ask();
  }

  private draw(): void {
    const { ui, measure } = this;
    const { rankList, lastRank, nowRank, value } = this.shown.get(measure.type)!;
    ui.lastRankLab.text = rankText(lastRank);
    ui.nowRankLab.text = rankText(nowRank);
    ui.myValueLab.text = String(value);
    const title = Mgr.cfg.rankTitle(measure.table, nowRank);
    ui.myCH.text = nowRank === NO_RANK ? clientText(Words.notRankedThisWeek) : clientText(Words.rankTitle, title);
    this.ranks.render(rankList);
  }

  /** Each measure has its picture. */
  private showPicture(parts: Pick<Bound<typeof flowerRankView>, 'flowerImg' | 'culImg' | 'waterImg' | 'frdImg'>): void {
    const pictures = [parts.flowerImg, parts.culImg, parts.waterImg, parts.frdImg];
    for (const [i, picture] of pictures.entries()) picture.visible = measures[i] === this.measure;
  }

  private drawRank(cell: Bound<typeof flowerRankListItem>, { index, value, user }: RankInfo): void {
    const hasMedal = index <= MEDALS;
    cell.rankLab.visible = cell.bg_rank.visible = !hasMedal;
    cell.bgLoader.visible = cell.iconLoader.visible = hasMedal;
    if (hasMedal) {
      renderLoaderByAtlas(cell.bgLoader, 'main', `rank_bg${index}`);
      renderLoaderByAtlas(cell.iconLoader, 'main', `rank_icon${index}`);
    } else cell.rankLab.text = String(index);
    showHead(this, cell.head, user);
    renderSaveLab(cell.nameLab, user?.name ?? '', NAME_WIDTH);
    this.addHint(cell.nameRect, user?.name ?? '');
    this.showPicture(cell);
    cell.valueLab.text = String(value);
    cell.chLab.text = `${clientText(Words.playerTitle)}:${headTitle(user?.headFrame ?? 0)}`;
    this.addClickEvent(cell.head, () => openProfile(user, Profile.only));
  }

  // What the places bring

  private showRewards(isShown: boolean): void {
    this.ui.showView.visible = isShown;
  }

  private drawThing(cell: Bound<typeof flowerRankRewardItem>, { rewardItems: [reward] }: Band): void {
    const id = Number(reward?.entityID ?? 0);
    cell.chLab.text = Mgr.cfg.getItemName(id);
    renderLoader(this.textureMgr, cell.rewardLoader, id);
  }

  private drawReward(cell: Bound<typeof flowerRankRewardItem>, band: Band): void {
    const { bg1, bg2, bg3, bg4, icon1, icon2, icon3, desLab } = cell;
    const place = band.indexId - FIRST;
    for (const [i, part] of [bg1, bg2, bg3].entries()) part.visible = i === place;
    for (const [i, part] of [icon1, icon2, icon3].entries()) part.visible = i === place;
    bg4.visible = desLab.visible = place >= MEDALS;
    desLab.text = `${band.min}-${band.max}`;
    this.drawThing(cell, band);
  }
}
