/*
 * Runs the screen around a sale: `buildUi` links the store's controller with this dialog, starts
 * it and sets up skill buttons, clock and video offer. After that `update` passes each frame's
 * time to the controller, while `tryUpdate` moves the clock, the hints, the cooldowns and the
 * automatic taking forward. Skills are kept by account, so that the controller and the buttons can
 * refer to the same owner. The sale ends through `doOver` of the controller, whether the player
 * leaves early or is closed out.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ASSET, type AssetKind } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { type Lesson, Lessons } from '@/kit/Lessons';
import { SkillButton, skillButton } from '@/kit/skillButton';
import { addPlayerHead } from '@/world/role/addPlayer';
import { countAloud } from '@/world/stage/countAloud';
import { HouseMovingCameraFollow } from '@/world/stage/HouseMovingCameraFollow';
import { askToLeave } from '@/world/work/leaving';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { formatTime } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { BigFlashSaleController } from '../store/BigFlashSaleController';
import { type FlashSaleFriend, lookOf, SELF } from '../store/team';
import type prefab from './vBigFlashSaleDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_big_flash_sale_auto;
/** Seconds after which a player who has taken nothing is told how. */
const HINT_DELAY = 6;
const HEAD = { own: 0.2, others: 0.14 } as const;

interface SkillInfo {
  button: SkillButton;
  skillId: number;
}

/** The sale: a minute and a half in a store full of shoppers. */
export class vBigFlashSaleDialog extends dialog<typeof prefab, { skillId: number; friendInfos: FlashSaleFriend[] }>() {
  /** The sale that is open, or null. */
  static ins: vBigFlashSaleDialog | null = null;
  /**
   * Set in `buildUi`. Until then it is undefined in spite of the type, which is why `update` and
   * `onForcedClose` check it.
   */
  gameController!: BigFlashSaleController;
  /** Seconds left in which the player takes goods from racks nearby automatically. */
  restAutoTime = 0;
  /** Skills by the account of their owner. */
  readonly skillInfos = new Map<string, SkillInfo>();
  /**
   * Seconds shown last. The clock never goes below 0, so -1 makes the first `refreshTime` write
   * the label.
   */
  private secondsLeft = -1;
  /** Hints. The first sale of a life shows all of them, later sales only the hint for an empty trolley. */
  private lessons!: Lessons;

  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    return ['game/flashsale/ground', 'people/p1/torso', 'people/role-normal102/torso'].map((path) => ({ path, assetType: ASSET.spriteFrame }));
  }

  override onResourceLoaded(): void {
    // Without an opening animation, because the sale begins at once.
    this.context.bImmediately = true;
    this.bFullScreen = true;
    const { mgrCataclysm, mgrDirector } = game;
    vBigFlashSaleDialog.ins = this;
    // Must come before the lessons, whose getters read the controller, its role and its shelves.
    this.buildUi();
    // Chosen before `openExplain` is called below, so that a player who hasn't seen the rules yet
    // still gets the first steps.
    this.lessons = new Lessons(mgrCataclysm.isOpenExplain() ? [this.emptyHanded] : this.firstSteps);
    if (!mgrCataclysm.isOpenExplain()) {
      mgrDirector.openDialog('vBigFlashSaleExplainDialog');
      mgrCataclysm.openExplain();
    }
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
  }
  protected override onDestroy(): void {
    // Clears the reference only if it is still this dialog's own; a newer sale may have taken it
    // over.
    if (vBigFlashSaleDialog.ins === this) vBigFlashSaleDialog.ins = null;
    super.onDestroy();
  }
  private buildUi(): void {
    const { nodeRoot, context } = this;
    const cameraFollow = this.nodeCamera.getComponent(HouseMovingCameraFollow)!;
    cameraFollow.map = nodeRoot;
    // The controller gets its panel and camera before `tryStart`, so that it never starts without
    // them.
    this.gameController = Object.assign(nodeRoot.getComponent(BigFlashSaleController)!, { panel: this, cameraFollow });
    context.friendInfos ??= [];
    this.gameController.tryStart();
    const { mgrGame, mgrHaircut } = game;
    const self: FlashSaleFriend = {
      accountId: SELF,
      headwearId: mgrGame.getCurHeadwearId(),
      clothId: mgrGame.getCurClothId(),
      hairStyleId: mgrHaircut.getRoleHairStyle(),
      hairDyeId: mgrHaircut.getCurHairDyeId(),
      skillId: context.skillId,
    };
    // The player goes first and so gets `nodeSkill1`, the place under the thumb. An entry for them
    // that is already in the list is dropped, so there is one button for each account.
    context.friendInfos = [self, ...context.friendInfos.filter(({ accountId }) => accountId !== SELF)];
    const places = [this.nodeSkill1, this.nodeSkill2, this.nodeSkill3, this.nodeSkill4, this.nodeSkill5];
    // Places without a friend stay empty, and friends after the fifth get no button.
    for (const [i, place] of places.entries()) if (context.friendInfos[i]) this.addSkill(place, context.friendInfos[i]);
    this.refreshAdBtn();
    this.refreshTime();
  }
  private addSkill(place: Node, friend: FlashSaleFriend): void {
    const { accountId, skillId } = friend;
    const row = cfg.get_flash_sale_skill_db(skillId);
    // Without a row in the table there is neither a button nor an entry in `skillInfos`, so
    // `getSkillInfo` returns undefined for this account.
    if (!row) return;
    const bOwn = accountId === SELF;
    const node = skillButton('button', row.icon.replace('icon/', ''), bOwn ? row.name : '', { size: bOwn ? 104 : 60, kind: 'main' }).build();
    place.addChild(node);
    const button = node.getComponent(SkillButton)!;
    // Each skill starts with its cooldown running, as if it had just been used.
    button.coolDown(row.cd);
    button.fOnUse = () => this.gameController.useSkill(accountId);
    this.skillInfos.set(accountId, { button, skillId });
    const header = place.addChild(picture('2d/ui/kit/round48-plain'));
    header.scale = bOwn ? 0.9 : 0.64;
    header.setPosition(bOwn ? 40 : 22, bOwn ? -38 : -22);
    const head = addPlayerHead(header, HEAD.own, bOwn ? undefined : lookOf(friend));
    head.zIndex = 1;
  }

  /** Accounts of the helpers, who are thanked after the sale. */
  get helpers(): string[] {
    return this.context.friendInfos.map(({ accountId }) => accountId).filter((accountId) => accountId !== SELF);
  }
  getSkillInfo(accountId: string): SkillInfo | undefined {
    return this.skillInfos.get(accountId);
  }
  /**
   * Taps the button instead of calling `gameController.useSkill`, which is what the button itself
   * calls on use.
   */
  useSkill(accountId: string): void {
    const info = this.skillInfos.get(accountId);
    if (info) info.button.tap();
    else console.log('不存在账号', accountId);
  }

  // ——— each frame

  override update(dt: number): void {
    super.update?.(dt);
    // Frames can come before the controller is set, and while the dialog closes the sale must not
    // go on.
    if (!this.isResourceLoaded() || !this.gameController || this.bClosing) return;
    // During a video the sale stands still and the role stops walking. Otherwise a frame counts
    // for 0.1 seconds at most: after a hitch of 2 seconds the sale moves on by 0.1, not by 2.
    if (game.mgrAd.bInVideo) this.gameController.bigFlashSaleRoleController.stopMove();
    else this.gameController.tryUpdate(Math.max(0, Math.min(0.1, dt)));
  }
  /** Called for each frame in which the sale isn't paused. */
  tryUpdate(dt: number): void {
    this.refreshTime();
    this.lessons.teach();
    for (const { button } of this.skillInfos.values()) button.tryUpdate(dt);
    // Leaves early while no automatic taking runs, so that the offer below is renewed once, in the
    // frame that uses up the time. With 0.05 left and a `dt` of 0.1 the rest becomes -0.05 and the
    // button is checked; the next frame returns here.
    if (this.restAutoTime <= 0) return;
    this.restAutoTime -= dt;
    if (this.restAutoTime <= 0) this.refreshAdBtn();
  }
  private get emptyHanded(): Lesson {
    const { gameController } = this;
    const { bigFlashSaleRoleController: role, shelves } = gameController;
    // Fixed when the lesson is made, not when it is checked. With 90 seconds left at that moment
    // the hint can show from below 84 on, if the player stands at a rack with an empty trolley.
    const until = gameController.restFlahSaleTime - HINT_DELAY;
    const isIdle = () => gameController.restFlahSaleTime < until && role.getBuyedAmount() === 0;
    return [() => isIdle() && shelves.some(({ bSelfInTakeArea }) => bSelfInTakeArea), '点货架上的格子，一下拿一件'];
  }
  private get firstSteps(): Lesson[] {
    const { bigFlashSaleRoleController: role, shelves } = this.gameController;
    return [
      [() => true, '把车推到货架前的垫子上，再点货架'],
      [() => shelves.some(({ bSelfInTakeArea }) => bSelfInTakeArea), '点格子，一下拿一件'],
      [() => role.getBuyedAmount() > 8 && (this.skillInfos.get(SELF)?.button.cd ?? 1) <= 0, '人多了？点右下角，给他们看点别的'],
    ];
  }
  private refreshTime(): void {
    // Rounds up, so 0.2 seconds still show as 1 and 0 appears only when the time is over.
    const seconds = Math.max(0, Math.ceil(this.gameController.restFlahSaleTime));
    // Called each frame, but label and countdown change once a second.
    if (seconds === this.secondsLeft) return;
    this.secondsLeft = seconds;
    this.labelRestTime.string = formatTime(seconds, '%M:%S');
    countAloud(this.labelRestTime.node, seconds);
  }

  // ——— automatic taking for a video

  private refreshAdBtn(): void {
    const bOffer = game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    this.buttonAd.node.active = bOffer;
    // Reports the offer each time the button is shown: at the start, and again when the automatic
    // time has run out.
    if (bOffer) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  private onVideo({ adEventId }: VideoSeen): void {
    // The message comes for other videos too, and those must not start the automatic taking.
    if (adEventId !== VIDEO) return;
    // Sets the time instead of adding to it. The button stays hidden until `tryUpdate` has used it
    // up.
    this.restAutoTime = game.mgrCataclysm.baseConfig.adFlashSaleDuration;
    this.buttonAd.node.active = false;
  }

  // ——— the end

  override onTouchButtonBack(): void {
    // The question can outlast the dialog, hence the check before the sale is ended.
    askToLeave({ says: '确定要提前结束吗？', onLeave: () => this.isValid && this.gameController.doOver() });
  }
  onTouchButtonExplain(): void {
    game.mgrDirector.openDialog('vBigFlashSaleExplainDialog', { curPageIndex: 0 });
  }
  /** Called when the night or the player closes everything. The player keeps what lies in the trolley. */
  override onForcedClose(): void {
    this.gameController?.doOver(true);
  }
}
