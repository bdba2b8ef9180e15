/*
 * Runs the cooking game from the choice of a dish to the finished food. The track holds the rules
 * of a round (order of ingredients, position of the flame, fires left), the kitchen shows the
 * reactions of the scene, and the dialog joins them to buttons, texts and the player's bag. A
 * round goes from showCook through the sliding panels to the moving flame, then put, the flight
 * into the pan and goOn, until the dish is full or the fires are gone; both ends lead through
 * hideCook back to the book. A handful of flags keeps these steps from overlapping.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { ASSET, type AssetKind } from '@/engine/assets';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { isInterrupted } from '@/kit/isInterrupted';
import { windowSky } from '@/kit/windowSky';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { ItemDescription } from '@/zvframework/mgrTip';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { HeatTrack, type JudgePos } from '../stove/HeatTrack';
import { Kitchen } from '../stove/Kitchen';
import type prefab from './vCookDialog.prefab';
import type { vICookMenuItem } from './vICookMenuItem';

const VIDEO = AD_EVENT_DB_ID.kvideo_i_cook_fire_power;
/** Design units by which the pan stands aside while the cookery book is open. */
const ASIDE = 232;
/**
 * Distances from the resting places. The book's centre lies 196 units from the left edge, so 600
 * units take it 404 beyond that edge, more than half its width.
 */
const [BOOK_AWAY, BUTTONS_AWAY, PANELS_AWAY] = [600, 600, 300] as const;
const MOVE = 0.3;
/** Scale of the sky that is seen through the kitchen window. */
const WINDOW = 0.92;
/** Seconds of each part of an ingredient's way into the pan: off the board, in the air, and down. */
const HOP = 0.3;
/**
 * Seconds between the last ingredient and the finished dish, and also between a burnt-out fire and
 * the return to the book.
 */
const FINISHING = 2;
const DESCRIPTION = 3;
/**
 * Compared with an hour that has a fraction: 21.0 still counts as open, and the lights go out just
 * after it.
 */
const LIGHTS_OUT_HOUR = 21;

/**
 * One line is picked at random for each occasion, so no list may be empty.
 */
const says = {
  welcome: ['灶台借你，碗我自己带了。', '我不饿。我就站这儿。', '盐在左边，糖也在左边，尝一下。'],
  choose: ['这个好，我碗够大。', '行，火别太大。', '闻着像，就算成功。'],
  first: ['滋啦一声，我就来了。', '闻见了，闻见了。'],
  more: ['我就尝一口。', '再等会儿，碗凉了。', '门口那几位，排队。'],
  missed: ['锅没惹你。', '它自己会走，你等它。'],
  done: ['好了？我尝尝咸淡。', '盛出来，别便宜了锅。'],
  failed: ['火呢？……猫还在。', '东西都还在，人也在。'],
  late: ['熄灯了。锅自己会睡。'],
} as const;

/** First words of the family member who watches the player cook at home. */
const atHome: Readonly<Record<string, string>> = {
  NPCMother: '灶台让你，我就在边上看着。',
  NPCFather: '……闻着行。',
  NPCSister: '我来闻闻，不偷吃。',
};

/**
 * The two fields work separately: guests decides who greets the player, and fOnLeave decides how
 * the dialog closes. An empty guest list still counts as home, with nobody watching.
 */
interface CookContext {
  /** The family members at home while the player cooks there. Undefined in the hotel, where 宋姐 lends her stove. */
  guests?: readonly string[];
  /** Called when the player leaves the stove at home, to show the room again. */
  fOnLeave?(): void;
}

/** The cooking game, in the hotel or at home: choose a dish, then put in each ingredient at the right moment. */
export class vCookDialog extends dialog<typeof prefab, CookContext>() {
  /**
   * 0 until a dish is chosen. The choice outlives a round, so the same dish can be cooked again at
   * once.
   */
  selectFoodId = 0;
  readonly track = new HeatTrack();
  /**
   * True only while the flame runs. Both the movement in update and the put button depend on it.
   */
  private bStartMove = false;
  /**
   * Set from the start of a round until the track is in place; its counterpart below covers the
   * way back until the kitchen stands aside again.
   */
  private bInShowCookAnim = false;
  private bInHideCookAnim = false;
  /** Whether the buttons to put in and to leave are blocked: an ingredient is on its way, or the dish is being tossed. */
  private bBanBack = false;
  private bForceOver = false;
  /**
   * Allows one report for each appearance of the video offer, although the offer is refreshed many
   * times. Having free uses left arms it again.
   */
  private bCanStatis = true;
  /**
   * A dish is owed to the player. makeFood clears this before it hands the dish over, so a second
   * call does nothing.
   */
  private bFinishing = false;
  /**
   * Last known state of the flame being inside the zone, kept to notice the change.
   */
  private bNow = false;
  private kitchen!: Kitchen;
  private description: ItemDescription | null = null;
  private hideDescription: Timer | null = null;
  /**
   * Resting positions of the sliding nodes, taken before anything moves.
   */
  private homes = new Map<Node, Point>();

  override _isFullscreenDialog(): boolean {
    return true;
  }
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const pictures = ['game/cooking/kitchen', 'game/cooking/counter', 'game/cooking/plate', 'game/home/paneBars', 'people/role-cook/torso'];
    return pictures.map((path) => ({ path, assetType: ASSET.spriteFrame }));
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    show(this.spriteHeader, game.mgrGameRole.getRoleRes(GAME_ROLE_DIF_RES_DB_ID.kvCookDialog_header) ?? 'portrait/role/face');
    this.kitchen = new Kitchen(this);
    this.buildUi();
    this.fillData();
    this.refreshAdFirePowerInfo();
    this.showTime();
    this.welcome();
    if (!game.mgrICook.isOpenExplain()) {
      game.mgrDirector.openDialog('vCookExplainDialog');
      game.mgrICook.openExplain();
    }
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: (seen) => this.onMsgAdvSuc(seen.adEventId) });
  }
  private buildUi(): void {
    // moveAway and come expect an entry for each node they are given, so a new sliding node has to
    // be added here too.
    for (const node of [this.nodeListPa, this.buttonStartCook.node, this.buttonOneClickCook.node, this.nodeMaterialPa, this.nodeJudgePa])
      this.homes.set(node, { x: node.x, y: node.y });
    this.nodeGuo.x = ASIDE;
    windowSky(this.nodeWindow, { x: 0, y: 0, size: WINDOW });
    this.nodeList.setCells('vICookMenuItem', (item: vICookMenuItem, foodId: number) => {
      // The handlers are set before the cell is filled, and the highlight comes from the current
      // choice, so a new choice shows once the active cells are refreshed.
      item.context.fOnClick = (id) => this.onClickFood(id);
      item.context.fOnClickItem = (id, at) => this.onClickItem(id, at);
      item.fillData(foodId, this.selectFoodId);
    });
  }
  private fillData(): void {
    const foodIds = game.mgrICook.getFoodIds();
    this.nodeList.setDatas(foodIds);
    this.labelFood.string = '今天做什么';
  }
  private welcome(): void {
    const { guests } = this.context;
    this.nodeNote.active = !guests;
    if (!guests) {
      this.say('welcome');
      return;
    }
    // The mother speaks first if she is at home, otherwise the first guest does. With nobody in
    // the list the keeper is hidden.
    const who = guests.includes('NPCMother') ? 'NPCMother' : guests[0];
    if (who) this.keeper.meet({ who, says: atHome[who] ?? '', face: 'smile' });
    else this.keeper.node.active = false;
  }
  private say(when: keyof typeof says, face?: 'happy' | 'wow' | 'sad' | 'smile'): void {
    this.keeper.say(randomOne(says[when])!, face);
  }

  // ——— progress of the dish

  /** Ingredients in the order in which they have to go in. */
  get itemIds(): readonly number[] {
    return this.track.itemIds;
  }
  /** Ingredients in the pan so far. */
  get curCheckIdx(): number {
    return this.track.curCheckIdx;
  }
  get judgePoses(): readonly JudgePos[] {
    return this.track.judgePoses;
  }
  get fireNum(): number {
    return this.track.fireNum;
  }

  // ——— choosing

  onClickFood(foodId: number): void {
    // The track has already been filled for the chosen dish by now, while finishing reads
    // selectFoodId again. A change in between would cook one dish and hand out another.
    if (this.bInShowCookAnim) return;
    this.selectFoodId = foodId;
    this.nodeList.refreshActiveCells();
    const { name, materials } = cfg.get_i_cook_cookbook_db(foodId)!;
    this.labelFood.string = name;
    this.buttonOneClickCook.node.active = game.mgrICook.isProficiencyFull(foodId);
    // Finds the first ingredient the bag is short of. If two are needed and one is held, the
    // keeper names it and where to get it; with nothing missing, the id falls back to 0, which
    // stands for no item.
    const missing = materials.find(([itemId, amount]) => game.mgrBag.getItemAmount(itemId) < amount);
    const thing = cfg.get_item_template_db(missing?.[0] ?? 0);
    if (thing) this.keeper.say(`缺${thing.name}。${thing.access}有。`, 'talk');
    else this.say('choose', 'happy');
  }
  private onClickItem(itemId: number, at: Point): void {
    const box = game.mgrTip.showItemDetailDescItem(itemId, this, { x: at.x, y: at.y }, this.description);
    // The previous box is handed in and may come back. Size and touch handler are set only on a
    // different box, so handlers do not pile up.
    if (box !== this.description) {
      box.setContentSize(200, 162).setAnchorPoint(0.5, 0);
      registerTouchHandler(box, () => {
        box.active = false;
      });
    }
    this.description = box;
    box.active = true;
    // Without this, the timer of an earlier tap would close the box too soon: after taps at 0 and
    // 2 seconds it would vanish at 3 instead of 5.
    this.hideDescription?.stop();
    this.hideDescription = Timer.callLater(DESCRIPTION, () => {
      if (box.isValid) box.active = false;
    });
  }

  // ——— the fire that a video lights

  private refreshAdFirePowerInfo(): void {
    const { mgrAd, mgrICook, mgrSdk } = game;
    const left = mgrICook.getAdFireCount();
    // The video is offered only when no uses are left. With 2 left the counter shows and the
    // button hides; with 0 left and no video available the whole block disappears.
    const bVideo = left === 0 && mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    this.nodeAdFire.active = left > 0 || bVideo;
    this.nodeAdFireCount.active = left > 0;
    this.buttonAdFire.node.active = bVideo;
    if (left > 0) {
      this.labelAdFireCount.string = `火力全开剩余生效次数:${left}`;
      this.bCanStatis = true;
    } else if (bVideo && this.bCanStatis) {
      this.bCanStatis = false;
      mgrSdk.statisVideoPointEvent(VIDEO, 1);
    }
  }
  onTouchButtonAdFire(): void {
    game.mgrAd.triggerAdEvent(VIDEO);
  }
  private onMsgAdvSuc(adEventId: string): void {
    if (adEventId !== VIDEO) return;
    game.mgrICook.addAdFireCount();
    // During a round the block stays hidden; it is refreshed when the book returns.
    if (this.nodePre.active) this.refreshAdFirePowerInfo();
  }

  // ——— time

  override update(dt: number): void {
    if (!this.isResourceLoaded() || isInterrupted(this)) return;
    this.showTime();
    if (game.mgrGameTimer.getHour() > LIGHTS_OUT_HOUR && !this.bForceOver) this.turnOffTheLight();
    // The time step is capped so that the flame does not make up for a stall with one big jump.
    if (this.bStartMove) this.tryMoveSlider(Math.min(dt, LONGEST_FRAME));
  }
  private showTime(): void {
    const time = game.mgrGameTimer.getHour();
    // The hour carries its minutes as a fraction: 9.5 becomes 9:30, and 9.05 becomes 9:03 with the
    // padded zero.
    this.labelTime.string = `${Math.floor(time)}:${String(Math.floor((time % 1) * 60)).padStart(2, '0')}`;
  }
  private turnOffTheLight(): void {
    // Set before the prompt opens, because update would otherwise open another one each frame.
    this.bForceOver = true;
    this.nodeLight.active = false;
    this.nodeNight.active = true;
    this.say('late', 'smile');
    game.mgrTip.alertPrompt('提示', '今天已经太晚了,明天再来烹饪吧', '好的', () => this.leave());
  }
  private tryMoveSlider(dt: number): void {
    const { track, nodeSlider } = this;
    // The track reports when the flame has reached an end and turned back, which costs a fire just
    // like a bad press.
    const bTurned = track.move(dt, game.mgrICook.baseConfig.duration);
    nodeSlider.x = track.x;
    this.light(track.isNow);
    if (bTurned) this.loseFire(false);
  }
  /** Enlarges the zone of the next ingredient while the heat is inside it. */
  private light(bNow: boolean): void {
    // Reacting only to a change keeps the tick from sounding on every frame inside the zone.
    if (bNow === this.bNow) return;
    this.bNow = bNow;
    const { judgePoses } = this.track;
    const zone = [this.nodeJudge1, this.nodeJudge2][judgePoses.indexOf(this.track.getCurJudgeItemInfo()!)];
    for (const node of [this.nodeJudge1, this.nodeJudge2]) node.scale = bNow && node === zone ? 1.12 : 1;
    if (bNow) game.mgrSound.play(SOUND.heatTick);
  }
  private loseFire(bMissed: boolean): void {
    const { track, kitchen } = this;
    kitchen.loseFire(bMissed);
    // The track has already taken the fire off, so this passes on what is left: 3 of 5 fires give
    // 0.6.
    kitchen.burn(track.fireNum / this.fires.length);
    this.refreshFires();
    if (track.fireNum === 0) this.burnOut();
  }
  private get fires(): Node[] {
    return [this.nodefire1, this.nodefire2, this.nodefire3, this.nodefire4, this.nodefire5];
  }
  private refreshFires(): void {
    // Fires go out from the last to the first: with 3 left, flames 1 to 3 burn and 4 and 5 show
    // ash.
    for (const [i, flame] of this.fires.entries()) flame.active = i < this.track.fireNum;
  }

  // ——— start of the cooking

  onTouchButtonStartCook(): void {
    if (this.isReady()) takeTime({ minutes: game.mgrICook.baseConfig.costTime, price: 0 }, () => this.showCook());
  }
  /**
   * Also tells the player what is wrong, so a call that returns false leaves a message on the
   * screen.
   */
  private isReady(): boolean {
    const { mgrICook, mgrTip } = game;
    if (!this.selectFoodId) mgrTip.showMsgTip('请先选择要制作的菜!');
    else if (!mgrICook.checkMakeMaterialEnough(this.selectFoodId)) mgrTip.showMsgTip('制作材料不足，不能开始烹饪');
    else return true;
    return false;
  }
  showCook(): void {
    // The readiness check comes last because it can show a message, which a call during an
    // animation should not do. It is repeated here since time has passed after the button was
    // pressed.
    if (this.bInShowCookAnim || this.bInHideCookAnim || !this.nodePre.active || !this.isReady()) return;
    this.nodeAdFire.active = false;
    if (this.description) this.description.active = false;
    this.fillCookInfo();
    this.bInShowCookAnim = true;
    this.buttonClose.node.active = false;
    this.moveAway(this.nodeListPa, { x: -BOOK_AWAY });
    this.moveAway(this.buttonStartCook.node, { y: -BUTTONS_AWAY });
    this.moveAway(this.buttonOneClickCook.node, { y: -BUTTONS_AWAY });
    tween(this.nodeGuo)
      .to(MOVE, { x: 0 }, ease.backOut)
      .call(() => this.openBoard())
      .start();
  }
  private openBoard(): void {
    this.kitchen.begin();
    this.nodeCook.active = true;
    this.nodePre.active = false;
    this.nodeFires.active = true;
    this.come(this.nodeMaterialPa, PANELS_AWAY);
    // The track reports its arrival, and only then does the flame start and the close button
    // return, so no fire is lost while the panels are still moving.
    this.come(this.nodeJudgePa, -PANELS_AWAY, () => {
      this.bInShowCookAnim = false;
      this.buttonClose.node.active = true;
      this.bStartMove = true;
    });
  }
  private moveAway(node: Node, by: Partial<Point>): void {
    // Targets are counted from the resting place and not from the current position, so repeated
    // moves cannot drift.
    const { x, y } = this.homes.get(node)!;
    tween(node)
      .to(MOVE, { x: x + (by.x ?? 0), y: y + (by.y ?? 0) })
      .start();
  }
  private come(node: Node, from: number, done?: () => void): void {
    const { y } = this.homes.get(node)!;
    node.y = y + from;
    tween(node)
      .to(MOVE, { y }, ease.backOut)
      .call(() => done?.())
      .start();
  }

  private fillCookInfo(): void {
    const { track } = this;
    track.begin(cfg.get_i_cook_cookbook_db(this.selectFoodId)!.materials.map(([itemId]) => itemId));
    for (const [i, { slot, sprite }] of this.slots.entries()) {
      // A dish with three ingredients has no id for the fourth slot; the lookup of 0 finds no item
      // and the slot is hidden.
      const item = cfg.get_item_template_db(track.itemIds[i] ?? 0);
      slot.active = item !== undefined;
      if (item) sprite.loadSpriteFrameAdaptDouble(item.icon);
    }
    this.nodeSlider.x = track.x;
    this.refreshFires();
    this.refreshJudgeItemInfo();
  }
  private get slots() {
    return [
      { slot: this.nodeSlot1, sprite: this.spriteSlot1, now: this.nodeNow1, finished: this.nodeFinished1 },
      { slot: this.nodeSlot2, sprite: this.spriteSlot2, now: this.nodeNow2, finished: this.nodeFinished2 },
      { slot: this.nodeSlot3, sprite: this.spriteSlot3, now: this.nodeNow3, finished: this.nodeFinished3 },
      { slot: this.nodeSlot4, sprite: this.spriteSlot4, now: this.nodeNow4, finished: this.nodeFinished4 },
    ];
  }
  /** Marks the next ingredient on the board and colours its zone green. */
  private refreshJudgeItemInfo(): void {
    // Resets the enlarged zone before the zones are assigned anew, so that the next ingredient can
    // light up and tick again.
    this.light(false);
    const { curCheckIdx, itemIds, judgePoses } = this.track;
    this.labelMaterialNum.string = `按顺序放入原料:${curCheckIdx}/${itemIds.length}`;
    const zones = [
      { node: this.nodeJudge1, zone: this.spriteZone1, icon: this.spriteJudge1 },
      { node: this.nodeJudge2, zone: this.spriteZone2, icon: this.spriteJudge2 },
    ];
    for (const [i, { node, zone, icon }] of zones.entries()) {
      // Towards the end of a dish the track may have fewer than two zones to show; the spare one
      // is hidden.
      const pos = judgePoses[i];
      node.active = pos !== undefined;
      if (!pos) continue;
      node.x = pos.posX;
      show(zone, pos.itemId === itemIds[curCheckIdx] ? 'game/cooking/zone' : 'game/cooking/zoneLater');
      icon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(pos.itemId)!.icon);
    }
    for (const [i, { now, finished, sprite }] of this.slots.entries()) {
      now.active = i === curCheckIdx;
      finished.active = i < curCheckIdx;
      sprite.node.opacity = i < curCheckIdx ? 110 : 255;
    }
  }

  // ——— adding ingredients to the beat

  onTouchButtonPut(touch: Touch): void {
    // Reacts when the finger goes down, not when it lifts, since the moment decides the result.
    if (touch.bBegin) this.put();
  }
  put(): void {
    if (!this.bStartMove || this.bBanBack) return;
    const { track } = this;
    // Read before the put, because a successful put moves the index on to the next ingredient.
    const n = track.curCheckIdx;
    const put = track.put();
    if (put === 'missed') {
      this.say('missed', 'wow');
      this.loseFire(true);
    } else this.showPutItem(n, put === 'perfect');
  }
  private showPutItem(n: number, bPerfect: boolean): void {
    const { nodeWok, nodeAir } = this;
    const { icon } = cfg.get_item_template_db(this.itemIds[n]!)!;
    this.bBanBack = true;
    this.bStartMove = false;
    this.buttonPut.node.active = false;
    this.slots[n]!.now.active = false;
    const thing = nodeAir.addChild(picture(icon, { width: 46, height: 46 }), 6);
    // Board and air layer have different parents, so both ends of the flight are converted through
    // world coordinates.
    thing.position = nodeAir.toLocal(this.slots[n]!.slot.toWorld());
    const pan = nodeAir.toLocal(nodeWok.toWorld());
    // Up, waiting and down take 0.3 seconds each. The flame stands still for these 0.9 seconds,
    // and goOn starts it again only after the pan has received the ingredient.
    tween(thing)
      .to(HOP, { x: pan.x, y: pan.y + 84, scaleX: 1.6, scaleY: 1.6 }, ease.quadOut)
      .delay(HOP)
      .to(HOP, { y: pan.y, scaleX: 1, scaleY: 1 }, ease.circIn)
      .call(() => {
        this.kitchen.add(icon, n + 1, bPerfect);
        this.goOn();
      })
      .removeSelf()
      .start();
  }
  private goOn(): void {
    this.refreshJudgeItemInfo();
    // Returns with the put button still hidden and closing still blocked; the timer in finish
    // releases both.
    if (this.track.isFull) {
      this.finish();
      return;
    }
    this.say(this.curCheckIdx === 1 ? 'first' : 'more', 'happy');
    this.bStartMove = true;
    this.bBanBack = false;
    this.buttonPut.node.active = true;
  }
  private finish(): void {
    stopTweens(this.nodeSlider);
    this.bFinishing = true;
    this.kitchen.finish(FINISHING, cfg.get_i_cook_cookbook_db(this.selectFoodId)!.icon);
    this.say('done', 'happy');
    Timer.callLater(
      FINISHING,
      () => {
        this.bBanBack = false;
        // The dish is made before the book returns, so that the list is filled with the new skill
        // and the remaining ingredients.
        this.makeFood();
        this.buttonPut.node.active = true;
        this.hideCook();
      },
      this,
    );
  }
  /** Makes the dish, once. Also called when the dialog is destroyed, so that an interrupted player still gets it. */
  private makeFood(): void {
    if (!this.bFinishing) return;
    this.bFinishing = false;
    const { mgrBag, mgrICook, mgrTip } = game;
    const { selectFoodId: foodId } = this;
    const before = mgrBag.getItemAmount(foodId);
    mgrTip.showMsgTip('已完成！');
    mgrICook.makeFood(foodId);
    // Counts what came on top of the one regular dish: from 2 in the bag to 5 gives 5 - 2 - 1 = 2
    // extra.
    const more = mgrBag.getItemAmount(foodId) - before - 1;
    // While the dialog is closing the dish is still handed over, but the scene is left alone.
    if (this.bClosing) return;
    this.kitchen.serve(cfg.get_i_cook_cookbook_db(foodId)!.icon, 1, more);
    if (more > 0) this.keeper.say(`火力全开，多出${more}份！`, 'wow');
  }
  protected override onDestroy(): void {
    this.makeFood();
    super.onDestroy();
  }

  /** Ends the round because the fire is out. No ingredients are used up. */
  private burnOut(): void {
    this.bStartMove = false;
    // Blocks closing until the book is back, because the timer below already leads there.
    this.bBanBack = true;
    this.kitchen.fail();
    this.say('failed', 'sad');
    game.mgrTip.showMsgTip('火灭了，材料还在!');
    Timer.callLater(FINISHING, () => this.hideCook(), this);
  }

  onTouchButtonOneClickCook(): void {
    if (this.bFinishing || this.bInShowCookAnim || !this.isReady()) return;
    takeTime({ minutes: game.mgrICook.baseConfig.costTime, price: 0 }, () => {
      // makeFood works only while a dish is owed, so the shortcut without a round has to set this
      // as well.
      this.bFinishing = true;
      this.kitchen.serve(cfg.get_i_cook_cookbook_db(this.selectFoodId)!.icon, 0, 1);
      this.makeFood();
      this.fillAgain();
    });
  }

  // ——— return to the recipe book

  private hideCook(): void {
    // A finished dish, a dead fire and the close button can all lead here; the flag lets just one
    // return run at a time.
    if (this.bInHideCookAnim) return;
    this.bInHideCookAnim = true;
    this.bStartMove = false;
    this.buttonClose.node.active = false;
    this.track.reset();
    this.moveAway(this.nodeMaterialPa, { y: PANELS_AWAY });
    this.moveAway(this.nodeJudgePa, { y: -PANELS_AWAY });
    // Nothing moves in this tween: it waits until both panels have left and then swaps the layers.
    tween(this.nodeCook)
      .delay(MOVE)
      .call(() => this.openBook())
      .start();
  }
  private openBook(): void {
    this.nodePre.active = true;
    this.nodeCook.active = false;
    this.nodeFires.active = false;
    this.kitchen.rest();
    for (const node of [this.nodeListPa, this.buttonStartCook.node, this.buttonOneClickCook.node])
      tween(node)
        .to(MOVE, { ...this.homes.get(node)! })
        .start();
    this.fillAgain();
    tween(this.nodeGuo)
      .to(MOVE, { x: ASIDE }, ease.backOut)
      .call(() => {
        // The flags are released only when the kitchen has arrived, so a new round cannot start
        // against the running animation.
        this.bInHideCookAnim = false;
        this.bBanBack = false;
        this.buttonClose.node.active = true;
        this.refreshAdFirePowerInfo();
      })
      .start();
  }
  /** Refreshes the list and the buttons: practice unlocks new dishes, and the one-tap button for a mastered one. */
  private fillAgain(): void {
    this.nodeList.setDatas(game.mgrICook.getFoodIds());
    this.buttonOneClickCook.node.active = this.selectFoodId > 0 && game.mgrICook.isProficiencyFull(this.selectFoodId);
    this.refreshAdFirePowerInfo();
  }

  onTouchButtonExplain(): void {
    game.mgrDirector.openDialog('vCookExplainDialog');
  }
  /** Returns from a round to the cookery book without using up ingredients. Outside of a round leaves the kitchen. */
  override onTouchButtonClose(): void {
    if (this.bBanBack || this.bInShowCookAnim || this.bInHideCookAnim) return;
    if (this.nodeCook.active) this.hideCook();
    else this.leave();
  }
  /** Leaves the kitchen. At home it closes without an animation, because the room is shown at once. */
  private leave(): void {
    const { fOnLeave } = this.context;
    // The dialog starts closing before the callback shows the room again. In the hotel there is no
    // callback and the argument is false.
    this.closeDialog(fOnLeave !== undefined);
    fOnLeave?.();
  }
}
