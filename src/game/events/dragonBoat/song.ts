import type { dBPlayMusicView, musicWordItem } from '../../../../interface/dragonboat';
import { MusicSound } from '../../../core/avatar/musicSound';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { playMusic } from '../../../core/session/settings/sounds';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { loader } from '../../../engine/display/loader';
import type { Bound } from '../../../engine/toolkit/bound';
import { BoxBar } from '../../../widgets/boxBar';
import { renderPbAndSlider } from '../../../widgets/render/fit';
import { showReward } from '../../../widgets/rewards';
import { boxStep } from '../boxStep';
import { EventPage } from '../pages/eventPage';
import { type Lyric, linesAt, parseLyrics } from './lyrics';
import { Counted, dragonBoatPlan } from './plan';
import { rungsOf } from './rungs';
import { moving } from './scenery';
import { canShare, hasSharedToday, shareSong } from './sharing';

export const SONG = 'bud';
const WORDS = 'budLc';
/** Seconds. */
const LENGTH = 231;
/** Where the knob of the song moves: its middle. */
const KNOB = { x: 119, width: 512 };
const STEPS = [0, 1, 2] as const;

/** The song of the rowers. Whoever hears it on several days opens the boxes over it. */
export class DragonBoatMusicMediator extends EventPage<Bound<typeof dBPlayMusicView>> {
  protected readonly functionId = dragonBoatPlan.functionId;
  private readonly song = new MusicSound();
  private isPlaying = false;
  private lyrics: readonly Lyric[] = [];
  private words!: ItemListRender<Lyric, Bound<typeof musicWordItem>>;
  private boxes!: BoxBar;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.bgLoader, 'bg12.jpg');
    moving(this, ui.effC, 'tx_event_004');
    ui.txt_endTime.text = TimeUtil.secondsToMS(LENGTH);
    textureMgr.addGLoader(ui.btn_shareReward.nameLoader, Paths.getWordImg('txt_fxjl'));
    ui.btn_share.visible = ui.btn_shareReward.visible = canShare();
    this.words = this.list(ui.lyricList, (cell, { words }) => {
      cell.txt_lyric.text = words;
    });
    this.showBoxes(activityId);
    this.addClickEvent(ui.btn_play, this.play);
    this.addClickEvent(ui.btn_stop, this.pause);
    this.addClickEvent(ui.btn_share, () => shareSong(activityId));
    this.addClickEvent(ui.btn_shareReward, () => Mgr.module.openModule(ModuleId.DragonBoatShareRewardModule));
    const gifts = Mgr.cfg.row('DragonBoat', activityId);
    showReward(this, { iconLoader: ui.playIcon, countLab: ui.playLab }, gifts?.firstPlayReward[0]);
    showReward(this, { iconLoader: ui.shareIcon, countLab: ui.shareLab }, gifts?.firstShareReward[0]);
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, this.draw);
    // The page below asks for it anew at midnight.
    this.listen(ActivityCmd.DRAGON_BOAT_INFO, this.draw);
    this.listen(ActivityCmd.DRAGON_BOAT_MUSIC_PLAY_UPDATE, this.draw);
    this.listen(ActivityCmd.DRAGON_BOAT_MUSIC_SHARE_UPDATE, this.draw);
    this.draw();
    this.loadSong();
    this.every(1000, this.follow);
  }

  // ---- the song
  private loadSong(): void {
    const { ui, song } = this;
    let isOpen = true;
    SoundMgr.me.stopMusic();
    this.onRelease(() => {
      isOpen = false;
      song.dispose();
      TimeMgr.me.doNext(() => playMusic());
    });
    this.rewind();
    ui.btn_play.visible = false;
    song.load(Paths.getSoundPath(SONG, 'mp3'), () => {
      ui.btn_play.visible = isOpen && !this.isPlaying;
    });
    loader.load(Paths.getTxtRes(WORDS), 'text', (text) => {
      if (isOpen) this.lyrics = parseLyrics(String(text ?? ''));
    });
  }

  private get data() {
    return Mgr.data.Activity.DragonBoat;
  }

  private showPlaying(isPlaying: boolean): void {
    const { btn_play, btn_stop } = this.ui;
    this.isPlaying = isPlaying;
    btn_play.visible = !isPlaying;
    btn_stop.visible = isPlaying;
  }

  private play(): void {
    const { song, activityId } = this;
    const { events } = controllers;
    this.showPlaying(true);
    if (song.soundChannel) song.resume();
    else song.play();
    if (this.data.playTime === 0) events.dbMusicPlay(activityId);
    if (this.data.playStatus === 0) events.dbMusicPlayReward(activityId);
  }

  private pause(): void {
    this.song.pause();
    this.showPlaying(false);
  }

  private rewind(): void {
    const { ui } = this;
    this.song.stop();
    this.showPlaying(false);
    this.showPlace(0);
    ui.txt_currTime.text = '';
    this.words.render([]);
  }

  private showPlace(seconds: number): void {
    const { ui } = this;
    const share = Math.min(1, seconds / LENGTH);
    renderPbAndSlider(ui.proBar, 100 * share, true);
    ui.proIcon.x = KNOB.x + KNOB.width * share - ui.proIcon.width / 2;
  }

  private follow(): void {
    const { soundChannel } = this.song;
    if (!this.isPlaying || !soundChannel) return;
    const { position } = soundChannel;
    if (position >= LENGTH) {
      this.rewind();
      return;
    }
    this.showPlace(position);
    this.ui.txt_currTime.text = TimeUtil.secondsToMS(position);
    this.words.render(linesAt(this.lyrics, position));
  }

  // ---- what it brings
  private showBoxes(activityId: number): void {
    const { ui } = this;
    const { totalRewardBar: pb, blackRect, rewardInfo } = ui;
    const rungs = rungsOf(activityId, Counted.plays);
    this.boxes = new BoxBar(
      this,
      { pb, blackRect, rewardInfo },
      [ui.box0, ui.box1, ui.box2],
      rungs.map(boxStep),
      Words.listenMoreDays,
    );
    for (const i of STEPS) {
      const [value, unit] = [ui[`txt_value${i}`], ui[`txt_desc${i}`]];
      value.text = String(rungs[i]?.num ?? '');
      unit.text = clientText(Words.songDays);
      ui[`box${i}`].valueLab.text = '';
      for (const part of [value, unit, ui[`img_${i}`]]) part.x = ui[`box${i}`].x;
    }
  }

  private draw(): void {
    const { ui, data } = this;
    this.boxes.show(data.playCount);
    ui.showPlayReward.selectedIndex = data.playStatus === 0 ? 1 : 0;
    ui.showShareReward.selectedIndex = canShare() && !hasSharedToday() ? 1 : 0;
  }
}
