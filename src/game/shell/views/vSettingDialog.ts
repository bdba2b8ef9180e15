import type { Label } from '@/engine/label';
import { SLIDE, type Slider } from '@/engine/slider';
import { TOUCH, type Touch } from '@/engine/touch';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { pickLocalRecord } from '@/zvframework/record/pickLocalRecord';
import { Timer } from '@/zvframework/Timer';
import { exact } from '@/zvframework/tools/data';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { showFrameRate } from '../showFrameRate';
import type prefab from './vSettingDialog.prefab';

/** Share of the full volume that − and + change. */
const STEP = 0.1;
/** Design units that a finger must swing past its start for a turn to count. */
const SWING = 20;
const SWINGS = 5;
/** Number of taps on the title, within `BEAT` seconds, that opens the screen with the save. */
const TAPS = 10;
const BEAT = 2;
const POCKET_MONEY = 50_000;
const GOLD = ItemConst.ITEM_ID_GOLD;

/** The settings: sound, moving a save to another account, and functions for testers. */
export class vSettingDialog extends dialog<typeof prefab>() {
  bOpenRecord = false;
  curRsaTouchCount = 0;
  private tapWindow: Timer | null = null;
  private toRight = true;
  private turns = 0;
  private popped = false;

  override onResourceLoaded(): void {
    const testing = game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1;
    // Money for a bag that is not in memory would be lost.
    if (testing && game.mgrGameTimer.loadedRoleId) game.mgrBag.addItemAmount(GOLD, POCKET_MONEY, '');
    const { mgrSound } = game;
    this.link(this.nodeSliderEffect, [this.buttonEffectLess, this.buttonEffectMore], mgrSound.getEffectVolume(), (volume) =>
      this.refreshEffect(volume),
    );
    this.link(this.nodeSliderMusic, [this.buttonMusicLess, this.buttonMusicMore], mgrSound.getMusicVolmue(), (volume) => this.refreshMusic(volume));

    const contact = game.mgrCop.get('kefu_text');
    this.labelKeFu.node.active = Boolean(contact) && String(contact) !== '0';
    this.labelKeFu.string = String(contact ?? '');
    this.nodeVideoRecord.active = game.mgrChannel.haveVideoRecord();
    this.buttonVideoRecord.on = game.mgrChannel.canUseVideoRecord();
    this.buttonRecordMove.node.active = game.mgrRecordMove.isOffered();
    this.nodeTests.active = testing;
    const bLives = game.mgrGameTimer.loadedRoleId > 0;
    for (const { node } of [this.buttonTrustChoose, this.buttonLocalTimeOpen, this.buttonLocalTimeClose]) node.active = bLives;
    this.buttonPostboxCompensate.node.active = bLives && game.mgrDebug.hasTesterButtons();
    registerTouchHandler(this.nodeResource, (touch) => this.onSwing(touch));
    if (testing) registerTouchHandler(this.labelTitle.node.parent, (touch) => this.onTitleTap(touch));
  }

  private link(slider: Slider, [less, more]: readonly [ScleableButton, ScleableButton], volume: number, refresh: (volume: number) => void): void {
    const turn = (by: number) => () => {
      slider.progress += by;
      refresh(slider.progress);
    };
    less.registerOnTouchCallback(turn(-STEP));
    more.registerOnTouchCallback(turn(STEP));
    slider.progress = volume;
    slider.node.on(SLIDE, refresh, this);
    // Prevents that moving the slider counts as the testers' gesture.
    slider.node.on(TOUCH.start, (touch: Touch) => touch.stopPropagation(), this);
    refresh(volume);
  }
  private refreshMusic(volume: number): void {
    game.mgrSound.setMusicVomue(volume);
    this.say(this.labelMusicValue, volume);
  }
  private refreshEffect(volume: number): void {
    game.mgrSound.setEffectVolume(volume);
    this.say(this.labelEffectValue, volume);
  }
  private say(label: Label, volume: number): void {
    // In floating-point numbers 0.35 × 100 is a little less than 35.
    label.string = `${Math.floor(exact(volume * 100))}%`;
  }

  // ——— buttons

  onTouchButtonRecordMove(): void {
    game.mgrDirector.openDialog('vRecordMoveDialog');
  }
  onTouchButtonVideoRecord(): void {
    game.mgrChannel.setVideoRecord(this.buttonVideoRecord.on);
  }
  onTouchButtonDouyin(): void {
    game.mgrDirector.openDialog('vDebugDouyinDialog');
  }
  onTouchButtonTrustChoose(): void {
    game.mgrTrust.debugShowTrustPick();
  }
  onTouchButtonPostboxCompensate(): void {
    game.mgrDirector.openDialog('vPostboxCompensateDialog');
  }
  onTouchButtonAddDay1(): void {
    this.addDays(1);
  }
  onTouchButtonAddDay10(): void {
    this.addDays(10);
  }
  onTouchButtonLocalTimeOpen(): void {
    this.useLocalTime(true);
  }
  onTouchButtonLocalTimeClose(): void {
    this.useLocalTime(false);
  }
  private useLocalTime(bLocal: boolean): void {
    game.mgrAnniversary2023.setUseLocalTime(bLocal);
    game.mgrTip.showMsgTip(bLocal ? '已开启本地时间' : '已关闭本地时间');
  }
  private addDays(days: number): void {
    game.mgrGameTimer.deltaDay += days;
    game.mgrTip.showMsgTip(`服务器日期 +${game.mgrGameTimer.deltaDay}天`);
  }

  onTouchButtonRecordChoose(): void {
    if (this.bOpenRecord) return;
    this.bOpenRecord = true;
    pickLocalRecord(() => {
      this.bOpenRecord = false;
    });
  }

  // ——— testers' gestures

  private onTitleTap(touch: Touch): void {
    if (!touch.bBegin) return;
    this.tapWindow ??= Timer.callLoop(
      BEAT,
      () => {
        this.curRsaTouchCount = 0;
      },
      this,
    );
    this.curRsaTouchCount++;
    if (this.curRsaTouchCount < TAPS) return;
    this.closeDialog(true);
    game.mgrDirector.openDialog('vRecordShowDialog');
  }

  private onSwing(touch: Touch): void {
    if (touch.bBegin) {
      this.toRight = true;
      this.turns = 0;
      this.popped = false;
      return;
    }
    if (!touch.bMove || this.popped) return;
    const way = touch.getLocation().x - touch.getStartLocation().x;
    if (this.toRight ? way < -SWING : way > SWING) {
      this.toRight = !this.toRight;
      this.turns++;
    }
    if (this.turns < SWINGS) return;
    this.popped = true;
    if (game.mgrDebug.isTester()) game.mgrDirector.openDialog('vDebugInfoDialog');
    else showFrameRate();
  }
}
