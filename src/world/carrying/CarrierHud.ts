import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { ProgressBar } from '@/engine/progressBar';
import { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { bar } from '@/kit/controls';
import type { All, Piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { ComRocker } from '../control/ComRocker';
import { plainKey } from '../role/steeringKey';
import { countAloud } from '../stage/countAloud';
import { showEnd } from '../stage/endBanner';
import { isDrawback, toolInWords } from './addition';
import type { Carrier, CarryingTool, TakenBuff } from './Carrier';
import type { carrierHudParts } from './carrierHudParts';

/** If the player has used less strength than this, they have only tapped the sprint button and not held it. */
const MIN_HELD_STRENGTH = 10;
/** The key for the sprint. */
const SPRINT = ' ';

interface BuffBar {
  node: Node;
  icon: Sprite;
  clock: ProgressBar;
  buffId: number;
}
/** Colour of an effect: red for a drawback, green for an advantage. */
const colorOf = (change: string): number => (isDrawback(change) ? color.tomatoDark : color.leafDark);

/** The stage under the HUD. */
export interface CarrierStage {
  player: Carrier<CarryingTool>;
  /** The tools on offer now: three or none. */
  curShowingBuffIds: number[];
  clearPrepareBuffs(): void;
  /** Whether the last seconds run, in which everybody runs without losing strength. */
  readonly isLastRun: boolean;
}
/** Tools that the player can get for a video. */
export interface ToolVideos {
  /** Id of a strong tool that the player can get for a video at any time. */
  strong: number;
  strongEvent: string;
  /** The video that brings all tools on offer. */
  allEvent: string;
}

/**
 * All controls around a stage on which the player runs and carries: clock, money, strength, sprint and tools.
 * @piece stage
 */
export abstract class CarrierHud extends dialog<Piece<All<ReturnType<typeof carrierHudParts>>>>() {
  override readonly bPlaysWithSpace = true;
  accerateRato = 2;
  totalAcceEnergy = 100;
  curAcceEnergy = 100;
  /** Strength that a second of sprint takes: a full bar lasts three seconds. */
  readonly acceEnergyConsumeRate = 100 / 3;
  readonly acceEnergyResumeRate = 15;
  bAccerate = false;
  /** Strength with which the sprint began. */
  private pressed = 0;
  private bToldToHold = false;
  private readonly buffNodes: BuffBar[] = [];
  private offerDrawn = false;

  protected abstract readonly stage: CarrierStage;
  protected abstract readonly videos: ToolVideos;
  /** The dialog that explains the job in pictures. */
  protected abstract readonly lesson: 'vPlateGuideDialog' | 'vGameMoveBrickGuideDialog';
  protected abstract toolOf(buffId: number): CarryingTool & { name: string };
  /** Describes the effects of a tool. */
  protected inWords(tool: CarryingTool): string {
    return toolInWords(tool);
  }

  override _isFullscreenDialog(): boolean {
    return true;
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    registerTouchHandler(this.nodeAccelarate, (touch) => this.onTouchAccelarate(touch), true);
    const walk = (at: Point) => this.stage.player.walkTo(this.stage.player.node.parent!.toLocal(at));
    registerTouchHandler(this.nodeResource, (touch) => touch.isClick() && walk(touch.getLocation()), true);
    this.nodeRockeClickRange.getComponent(ComRocker)!.onTap = walk;
    MsgHandler.registerListeners(this, {
      MSG_ON_KEY_DOWN: (key) => {
        // Names the sprint key, because this player uses the keyboard.
        this.nodeSprintKey.active = true;
        if (plainKey(key) === SPRINT) this.sprint(true);
      },
      MSG_ON_KEY_UP: (key) => plainKey(key) === SPRINT && this.sprint(false),
    });
  }

  // ——— sprinting

  private onTouchAccelarate(touch: Touch): void {
    if (touch.bMove) return;
    // The sprint lasts as long as the button is held. After a short tap the player is told so.
    if (touch.bBegin) this.pressed = this.curAcceEnergy;
    else if (this.pressed > MIN_HELD_STRENGTH && this.pressed - this.curAcceEnergy < MIN_HELD_STRENGTH) this.explainSprint();
    this.sprint(touch.bBegin);
  }
  /** Explains once in a shift that the sprint button has to be held. */
  private explainSprint(): void {
    if (!this.bToldToHold) game.mgrTip.showMsgTip('按住不放才有劲，松手就歇着。');
    this.bToldToHold = true;
  }
  private sprint(bHeld: boolean): void {
    if (bHeld && !this.bAccerate) this.stage.player.flyBuff(this.accerateRato, 0, () => {});
    this.bAccerate = bHeld;
    stopTweens(this.nodeAccelarate);
    const scale = bHeld ? 1.5 : 1;
    tween(this.nodeAccelarate).to(0.3, { scaleX: scale, scaleY: scale }, ease.quadOut).start();
  }
  protected tryUpdateAccerate(dt: number): void {
    const change = this.bAccerate ? -this.acceEnergyConsumeRate : this.acceEnergyResumeRate;
    this.curAcceEnergy = Math.max(0, Math.min(this.totalAcceEnergy, this.curAcceEnergy + dt * change));
    this.stage.player.moveSpeedAcce = this.stage.isLastRun || (this.bAccerate && this.curAcceEnergy > 0) ? this.accerateRato : 1;
    this.progressBarEnergy.progress = this.curAcceEnergy / this.totalAcceEnergy;
  }

  // ——— readings

  showTime(seconds: number): void {
    const { labelLeftTime: label } = this;
    if (label.string === String(seconds)) return;
    label.string = String(seconds);
    countAloud(label.node, seconds);
  }
  showReward(money: number): void {
    const shown = formatNumToStr(money);
    if (this.labelRewardMoney.string !== shown && money > 0) {
      CustomTween.scaleElastic(this.nodeMoneyIcon);
      game.mgrSound.play(SOUND.coins);
    }
    this.labelRewardMoney.string = shown;
  }
  getCoinIconGPos(): Point {
    const { width } = this.nodeMoneyIcon;
    return this.nodeMoneyIcon.toWorld({ x: 15 - width / 2, y: 0 });
  }
  /** Lets coins fly to the purse, except while the player chooses a tool, because they would cover the choice. */
  showCoins(from: Point, landed: () => void): void {
    if (this.nodeTools.active) landed();
    else game.mgrTip.showItemBoomTo('icon/coin', 30, 30, from, this.getCoinIconGPos(), 10, landed);
  }
  getBuffIconGPos(): Point {
    return this.nodeLayoutBuffs.toWorld({ x: -40, y: this.nodeLayoutBuffs.height / 2 - 20 });
  }

  // ——— tools

  updateTools(buffIds: readonly number[]): void {
    const shown = buffIds.length === 3;
    if (shown === this.nodeTools.active) return;
    this.nodeTools.active = shown;
    if (!shown) return;
    // Asked once for each offer, or the button would flicker.
    this.buttonAdTools.node.active = game.mgrAd.preCheckCanTriggerAdEvent(this.videos.allEvent);
    const slots = [
      [this.spriteTool1, this.labelToolName1, this.labelToolDoes1],
      [this.spriteTool2, this.labelToolName2, this.labelToolDoes2],
      [this.spriteTool3, this.labelToolName3, this.labelToolDoes3],
    ] as const;
    for (const [i, [sprite, name, does]] of slots.entries()) {
      const tool = this.toolOf(buffIds[i]!);
      sprite.loadSpriteFrameAdaptDouble(tool.icon);
      const [change = '', another] = this.inWords(tool).split(' ');
      // A tool with two effects needs both lines for them; its picture says what it is.
      name.string = another ? change : tool.name;
      name.node.color = another ? colorOf(change) : color.ink2;
      does.string = another ?? change;
      does.node.color = colorOf(does.string);
    }
    CustomTween.scaleElastic(this.nodeTools);
    game.mgrSound.play(SOUND.deskBell);
  }
  onTouchButtonTool1(touch: Touch): void {
    this.takeTool(0, touch, this.buttonTool1.node);
  }
  onTouchButtonTool2(touch: Touch): void {
    this.takeTool(1, touch, this.buttonTool2.node);
  }
  onTouchButtonTool3(touch: Touch): void {
    this.takeTool(2, touch, this.buttonTool3.node);
  }
  /** Takes a tool, which ends the offer. If another tool is still flying to the player, the new one is lost. */
  private takeTool(index: number, touch: Touch, from: Node): void {
    const buffId = this.stage.curShowingBuffIds[index];
    if (!touch.isClick() || buffId === undefined) return;
    this.stage.player.tryTakeBuff([buffId], from);
    this.stage.clearPrepareBuffs();
  }
  onTouchButtonAdTools(): void {
    if (this.stage.curShowingBuffIds.length === 0) return;
    game.mgrAd.triggerAdEvent(this.videos.allEvent, { buffId: this.videos.strong }, true);
  }

  updateDajixueBuff(buffs: readonly TakenBuff[]): void {
    const { nodeAdBuff } = this;
    const { strong, strongEvent } = this.videos;
    if (this.stage.player.bTakingBuff || buffs.some(({ buffId }) => buffId === strong)) {
      nodeAdBuff.active = false;
      this.offerDrawn = false;
    } else if (!this.offerDrawn) {
      this.offerDrawn = true;
      nodeAdBuff.active = game.mgrAd.preCheckCanTriggerAdEvent(strongEvent);
      const { icon, name } = this.toolOf(strong);
      this.spriteItem1.loadSpriteFrame(icon);
      this.labelItemName1.string = name;
    }
  }
  onTouchButtonAdBuff1(): void {
    game.mgrAd.triggerAdEvent(this.videos.strongEvent, { buffId: this.videos.strong }, true);
  }

  /** Shows the time that is left for each running tool. */
  updateBuffState(buffs: readonly TakenBuff[]): void {
    for (const [i, { buffId, buffUsedDuration }] of buffs.entries()) {
      const shown = (this.buffNodes[i] ??= this.newBuffBar());
      const row = this.toolOf(buffId);
      if (shown.buffId !== buffId) shown.icon.loadSpriteFrame(row.buffIcon);
      shown.buffId = buffId;
      shown.clock.progress = 1 - buffUsedDuration / row.buffDuration;
      shown.node.active = true;
    }
    for (let i = buffs.length; i < this.buffNodes.length; i++) this.buffNodes[i]!.node.active = false;
  }
  private newBuffBar(): BuffBar {
    const node = new Node('buff').setContentSize(120, 40);
    const icon = picture('', { width: 38, height: 38 });
    node.addChild(icon).x = -40;
    const clock = bar('clock', { width: 72, height: 13 }).build();
    node.addChild(clock).x = 20;
    this.nodeLayoutBuffs.addChild(node);
    return { node, icon: icon.getComponent(Sprite)!, clock: clock.getComponent(ProgressBar)!, buffId: 0 };
  }

  /** Opens the explanation, which pauses the shift. When the time is over the button does nothing, because the result comes. */
  onTouchButtonExplain(): void {
    if (!this.nodeEnd.active) game.mgrDirector.openDialog(this.lesson, { bAgain: true });
  }

  // ——— the end

  showSettlement(says: string, callback: () => void): void {
    showEnd(this, says, callback);
  }
}
