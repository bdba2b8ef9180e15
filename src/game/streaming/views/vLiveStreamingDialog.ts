/*
 * Runs the stream as a state machine: it opens, then introduces each product, chats about it and
 * turns to the next, until the broadcast is over and the anchor says goodbye. Scenes branch off
 * from the chat and return to it. The chat watches clocks, while introductions, changes of product
 * and the goodbye go on when the callback of a spoken line fires. Each frame first moves the
 * machine and then the chatter of the audience; about once a second the watched time goes to
 * mgrLiveStreaming, which holds what outlasts the dialog.
 */
import { cfg } from '@/cfg';
import { escapeRichText } from '@/engine/text/parseRichText';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { isInterrupted } from '@/kit/isInterrupted';
import { watchPurse } from '@/kit/purse';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { Timer } from '@/zvframework/Timer';
import { RoundTableProbability, random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { convertHour2String, formatMoney } from '@/zvframework/tools/texts';
import { Audience } from '../room/Audience';
import { burst, heartRises, legFlies } from '../room/commotion';
import { productIcon } from '../room/prices';
import { type AnchorLine, lineOf, Speech } from '../room/Speech';
import { StreamPanels } from '../room/StreamPanels';
import type { LiveStreamingAnchorBubbleRow, LiveStreamingAnchorRow, LiveStreamingSpecialTheaterRow } from '../rows';

/**
 * The usual round is ST_INTRODUCE, ST_CHAT, ST_SWITCHOVE and back. ST_SPECIAL is entered from
 * ST_CHAT and returns to it. ST_OVER takes the place of the next introduction and leads nowhere.
 */
const STREAM = { ST_INIT: 0, ST_INTRODUCE: 1, ST_CHAT: 2, ST_SWITCHOVE: 3, ST_SPECIAL: 4, ST_OVER: 5 } as const;
/**
 * Seconds. `INTRODUCES`: for an introduction. `BREATH`: between two lines. `WRITES`: until the audience writes again. `TALKS`: of talk before a
 * scene.
 */
const [INTRODUCES, BREATH, WRITES, TALKS] = [2, 1.1, 2.6, 17];
/** Seconds until the audience has read a line and typed an answer. */
const ANSWER_DELAY = 1.4;
/** Seconds between two viewers who suggest an answer to the player. */
const SECONDS_BETWEEN_HINTS = 2.2;
/** Seconds that must be left for an answer if the anchor is to repeat the question. */
const MIN_SECONDS_TO_REPEAT = 2;
/** Most comments that the player can send in this many seconds. */
const FLOOD = { amount: 6, seconds: 5 } as const;
/** Fan levels from which the anchor greets the player in another way. */
const GREETING_LEVELS = [0, 1, 4, 7] as const;
/**
 * The one anchor for whom a line with bBang also calls legFlies.
 */
const LEG_THROWER_ID = 1;

/**
 * An evening with an anchor, on a phone held crosswise: the anchor shows products one by one, the audience writes, and now and then the player is
 * asked something.
 */
export class vLiveStreamingDialog extends StreamPanels {
  /**
   * It is 'special' from beginTheater to endTheater. Meanwhile random chatter stops and a comment
   * of the player counts as an answer.
   */
  state: 'normal' | 'special' = 'normal';
  /**
   * Seconds of chat about the current product. They start from shownTime on opening, and the
   * product changes once they reach checkoutTime.
   */
  useTime = 0;
  checkoutTime = 0;
  roleBuuleIds: number[] = [];
  lastOpptionIds: number[] = [];
  /**
   * Answers of the current scene, keyed by the place of their button from 1 to 3. Places without a
   * key get ordinary comments.
   */
  specialOpptionIds: Record<number, number> = {};
  /**
   * Here amount counts the comments sent in a row, and time is what is left until the count is
   * forgotten. Each accepted comment restarts time.
   */
  readonly roleSendBullet = { time: 0, amount: 0 };
  /**
   * Seconds since the audience last wrote. It paces random chatter in the chat and hints during a
   * scene, and it is negative while an answer to the anchor is pending.
   */
  bulletTime = 0;
  /**
   * These are ids of triggers, as in useSpeciaTheaterIds. They aren't interchangeable with
   * specialTheaterId, which is the id of a scene.
   */
  allSpecialTheaterIds: number[] = [];
  useSpeciaTheaterIds: number[] = [];
  specialTheaterId = 0;
  /**
   * Seconds of chat since the last scene ended.
   */
  speciaTheaterTime = 0;
  curSpeciaDurtionTime = 0;
  curSpeciaMaxTime = 0;
  speciaTheaterFaild = false;
  speech!: Speech;
  audience!: Audience;
  private readonly fsm = new SFSM();
  private anchor!: LiveStreamingAnchorRow;
  private hosts = 0;
  /**
   * Seconds of silence since the anchor's last line.
   */
  private breath = 0;
  private watched = 0;
  private bOver = false;
  private bGreeted = false;
  private readonly said = new Set<number>();

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.anchorId = this.context.anchorId ?? 1;
    this.anchor = cfg.get_live_streaming_anchor_db(this.anchorId)!;
    const mine = Object.values(cfg.get_live_streaming_Role_bubble_db_map()).filter(({ anchorId }) => anchorId === this.anchorId);
    // Special comments stay out of the random pool. A comment with neither text nor faces would
    // give a blank button.
    this.roleBuuleIds = mine.filter(({ label, labelFace, bSpecial }) => (label || labelFace.length > 0) && !bSpecial).map(({ id }) => id);
    const triggers = Object.values(cfg.get_live_streaming_special_theater_trigger_db_map());
    this.allSpecialTheaterIds = triggers.filter(({ anchorId }) => anchorId === this.anchorId).map(({ id }) => id);
    this.speech = new Speech(this, this.anchor.spine, (row) => this.hear(row));
    this.audience = new Audience(this.nodeBulletHistory, this.anchorId);
    this.buildLists();
    MsgHandler.registerListeners(this, {
      MSG_LIVE_STREAMING_OVER: () => {
        // Only noted here. turnToNext acts on it, so the current product is still shown to its
        // end.
        this.bOver = true;
      },
      MSG_AD_EVENT_SUCCESSD: (answer) => this.onFilm(answer),
    });
    const { ST_INIT, ST_INTRODUCE, ST_CHAT, ST_SWITCHOVE, ST_SPECIAL, ST_OVER } = STREAM;
    this.fsm.rgState(ST_INIT, this.open, null, null, this);
    this.fsm.rgState(ST_INTRODUCE, this.introduce, null, null, this);
    this.fsm.rgState(ST_CHAT, null, this.chat, null, this);
    this.fsm.rgState(ST_SWITCHOVE, this.turnToNext, null, null, this);
    this.fsm.rgState(ST_SPECIAL, this.beginTheater, this.playTheater, this.endTheater, this);
    this.fsm.rgState(ST_OVER, this.sayGoodbye, null, null, this);
    this.fsm.setNextState(ST_INIT);
    // Runs the machine once with a step of zero, so that no clock advances.
    this.fsm.update(0);
  }
  override update(dt: number): void {
    // Returns before any clock moves, so the show, the flood limit and the watched time all stand
    // still during an interruption.
    if (!this.isResourceLoaded() || isInterrupted(this)) return;
    this.fsm.update(dt);
    this.roleSendBullet.time = Math.max(0, this.roleSendBullet.time - dt);
    if (this.roleSendBullet.time === 0) this.roleSendBullet.amount = 0;
    this.bulletTime += dt;
    if (this.bulletTime >= WRITES && !this.audience.bInGenerate && this.state === 'normal') {
      this.bulletTime = 0;
      this.audience.addRandomDummyBulletChat();
    }
    this.watched += dt;
    // Collects frames until a second is full. The exact sum is passed on, so nothing is lost to
    // rounding.
    if (this.watched < 1) return;
    game.mgrLiveStreaming.watch(this.anchorId, this.watched, this.useTime);
    this.watched = 0;
    this.showClock();
    this.changeHappyGiftState();
  }

  /** Shows the time of day, because each product takes some of it. */
  private showClock(): void {
    this.labelDate.string = convertHour2String(game.mgrGameTimer.getHour());
  }

  // ——— the show

  private open(): void {
    const { anchor } = this;
    this.spriteStudio.loadSpriteFrame(anchor.studio);
    this.figureAnchor.show(anchor.spine, 'idle', anchor.skin);
    // Mirrors the thumb picture for the right side of the phone.
    this.nodeThumb.scaleX = -1;
    this.labelAnchorName.string = anchor.name;
    // This number is drawn anew for each opening and kept only here. Hearts add to it.
    this.hosts = random(800, 4200);
    this.labelHostAmount.string = formatMoney(this.hosts);
    this.gifts.warm(Object.values(cfg.get_live_streaming_gift_db_map()).map(({ effect }) => effect));
    watchPurse(this.labelGold);
    this.showClock();
    const { curLiveStreamingShops, shownTime } = game.mgrLiveStreaming.getAnchorInfor(this.anchorId);
    // The first entry is the product on show. An empty list gives 0.
    [this.curShopId = 0] = curLiveStreamingShops;
    this.useTime = shownTime;
    this.refreshLevels(true);
    this.showAttention();
    this.setRoleOpptionContent();
    this.changeHappyGiftState();
    this.fsm.setNextState(STREAM.ST_INTRODUCE);
  }
  private introduce(): void {
    const product = cfg.get_live_streaming_shopping_trolley_db(this.curShopId)!;
    this.spriteShop.loadSpriteFrameAdaptDouble(productIcon(product));
    // useTime doesn't grow during the introduction, because only chat adds to it.
    this.playEmergencyAnchorBubble(product.introduction, INTRODUCES, 0, false, () => this.fsm.setNextState(STREAM.ST_CHAT));
    this.checkoutTime = product.cahnggeItemTime;
    const lines = product.excessiveBubbles.map((id) => lineOf(cfg.get_live_streaming_anchor_bubble_db(id)!));
    // The greeting goes ahead of the product's own lines. From the second product on, greet
    // returns nothing.
    this.speech.waitingPlayBubbles.push(...this.greet(), ...lines);
  }
  /** The greeting on entering, with a question about an earlier purchase. */
  private greet(): AnchorLine[] {
    if (this.bGreeted) return [];
    this.bGreeted = true;
    const { mgrLiveStreaming } = game;
    const { level } = mgrLiveStreaming.getAnchorInfor(this.anchorId);
    // Takes the last threshold that the level reaches: level 3 gives 1, level 5 gives 2, and level
    // 7 or more gives 3. The result is part of the pool's name, such as greet2.
    const circle = GREETING_LEVELS.findLastIndex((from) => level >= from) as 0 | 1 | 2 | 3;
    const bought = mgrLiveStreaming.takeBought(this.anchorId);
    // Without a purchase this isn't an array, and the greeting stands alone. Otherwise the first
    // %s in the question becomes the product's name.
    const asks = bought && this.draw('after');
    return [...this.draw(`greet${circle}`), ...(asks ?? []).map((line) => ({ ...line, dsec: line.dsec.replace('%s', bought!.name) }))];
  }
  private pool(name: LiveStreamingAnchorBubbleRow['pool']): LiveStreamingAnchorBubbleRow[] {
    return Object.values(cfg.get_live_streaming_anchor_bubble_db_map()).filter(({ anchorId, pool }) => anchorId === this.anchorId && pool === name);
  }
  private draw(name: LiveStreamingAnchorBubbleRow['pool']): AnchorLine[] {
    const row = randomOne(this.pool(name));
    // An empty pool gives an empty array, so callers can spread the result without a check.
    return row ? [lineOf(row)] : [];
  }

  private chat(dt: number): void {
    this.useTime += dt;
    this.speciaTheaterTime += dt;
    // Both clocks above run on while the anchor speaks, but nothing is switched in the middle of a
    // line.
    if (this.speech.bPlay) {
      this.breath = 0;
      return;
    }
    this.breath += dt;
    if (this.breath < BREATH) return;
    // The order is a ranking: a due change of product comes before a scene, and a scene before the
    // next line.
    if (this.useTime >= this.checkoutTime) this.fsm.setNextState(STREAM.ST_SWITCHOVE);
    else if (this.speciaTheaterTime >= TALKS && !this.bChoosing && this.randomSpeciaTheater()) this.fsm.setNextState(STREAM.ST_SPECIAL);
    else if (!this.speech.playNext()) this.speech.waitingPlayBubbles.push(...this.smallTalk());
  }
  /**
   * Returns small talk: first what fits only today, once an evening; then everything else in turn, so that nothing comes again before all was said.
   */
  private smallTalk(): AnchorLine[] {
    const talk = this.pool('chat');
    const fitting = talk.find(({ id, Condition: when }) => when && !this.said.has(id) && Condition.holds(when, `what ${this.anchor.name} says`));
    if (fitting) {
      this.said.add(fitting.id);
      return [lineOf(fitting)];
    }
    const usual = talk.filter(({ Condition: when }) => !when);
    // The remainder makes the turns go round: with 5 usual lines, turn 6 gives index 1. The pool
    // needs at least one line without a Condition, or there is nothing to index.
    return [lineOf(usual[game.mgrLiveStreaming.takeTurn(this.anchorId) % usual.length]!)];
  }
  private turnToNext(): void {
    const { mgrLiveStreaming } = game;
    // Read before curShopId moves on, because the closing words below belong to the old product.
    const shown = cfg.get_live_streaming_shopping_trolley_db(this.curShopId)!;
    mgrLiveStreaming.tryChangeLiveStreamingShops(this.anchorId);
    this.useTime = 0;
    // Lines still waiting were meant for the old product and would otherwise be said about the new
    // one.
    this.speech.waitingPlayBubbles = [];
    if (this.bOver) {
      this.fsm.setNextState(STREAM.ST_OVER);
      return;
    }
    [this.curShopId = 0] = mgrLiveStreaming.getAnchorInfor(this.anchorId).curLiveStreamingShops;
    this.fillShop();
    this.loadNormalShopInfor();
    // The product card already shows the new product during these words, while the picture in the
    // studio changes only in introduce.
    this.playEmergencyAnchorBubble(shown.checoutDesc, INTRODUCES, 0, false, () => this.fsm.setNextState(STREAM.ST_INTRODUCE));
  }
  private sayGoodbye(): void {
    const { name, whatTimeOpenLive } = this.anchor;
    const [line] = this.draw('close');
    this.labelOver.string = `${name}下播了`;
    this.labelOverNext.string = `明天${whatTimeOpenLive[0]}点，还在这儿。`;
    // With an empty pool a blank line is played all the same, because its callback is what opens
    // the closing panel.
    this.playEmergencyAnchorBubble(line?.dsec ?? '', line?.delayTime ?? 0, line?.id ?? 0, false, () => {
      this.nodeOver.active = true;
    });
  }
  onTouchButtonLeave(): void {
    this.closeDialog();
  }

  /** Called when the anchor says a line. The audience may answer it, and something may happen to the product. */
  private hear({ answers, bBang }: LiveStreamingAnchorBubbleRow): void {
    if (answers.length > 0) {
      // Starting at -1.4 puts the next random comment 4 seconds away (1.4 + 2.6), so the answer
      // isn't lost among others.
      this.bulletTime = -ANSWER_DELAY;
      Timer.callLater(ANSWER_DELAY, () => this.audience.post(randomOne(answers)), this);
    }
    if (!bBang) return;
    game.mgrSound.play(this.anchor.bangSound);
    burst(this.nodeBits, this.spriteShop.node, this.anchor.bits);
    // The two nodes have different origins, so the place of the bits is converted by way of world
    // coordinates.
    if (this.anchorId === LEG_THROWER_ID) legFlies(this.nodeBeyond, this.nodeBeyond.toLocal(this.nodeBits.toWorld()));
  }
  playEmergencyAnchorBubble(dsec: string, delayTime: number, id: number, bSpecial: boolean, callBack?: () => void): void {
    // During a scene every line counts as special, even one that the caller didn't mark.
    this.speech.playAtOnce({ dsec, delayTime, id, callBack }, bSpecial || this.state === 'special');
  }
  thankAgain(): void {
    // Put at the front, so the thanks come before all lines that are waiting.
    this.speech.waitingPlayBubbles.unshift(...this.draw('thanks'));
  }
  playGiftEffect(giftId: number): void {
    this.gifts.play(cfg.get_live_streaming_gift_db(giftId)!.effect);
  }

  // ——— the player's comments

  addBulletScence(kind: 1 | 2, bubbleId: number, audienceId?: number): void {
    this.audience.addBulletScence(kind, bubbleId, audienceId);
  }
  setRoleOpptionContent(): void {
    // Leaves out the three comments shown last, so that the choice changes each time. A small pool
    // can yield fewer than three.
    const others = randomGotArrayDatas(
      this.roleBuuleIds.filter((id) => !this.lastOpptionIds.includes(id)),
      3,
    );
    // An answer keeps its place, and random comments fill the others from the end of the list.
    // With an answer 40 at place 2 and others 7, 9, 5, the result is 5, 40, 9. A place that gets
    // nothing holds 0, which addRoleBulletChat turns down.
    this.lastOpptionIds = [1, 2, 3].map((place) => this.specialOpptionIds[place] ?? others.pop() ?? 0);
    for (const [i, n] of ([1, 2, 3] as const).entries()) {
      const row = cfg.get_live_streaming_Role_bubble_db(this.lastOpptionIds[i]!);
      const bAnswer = n in this.specialOpptionIds;
      this[`nodeCommentSpecial${n}`].active = bAnswer;
      this[`nodeCommentNormal${n}`].active = !bAnswer;
      // Only the text is escaped. The faces are added afterwards, because their tags must stay
      // markup.
      this[`labelComment${n}`].string = row ? escapeRichText(row.label) + row.labelFace.map((path) => `<img src=${path}>`).join('') : '';
    }
  }
  addRoleBulletChat(index: number): void {
    const bubbleId = this.lastOpptionIds[index];
    const { roleSendBullet } = this;
    if (!bubbleId) game.mgrTip.showMsgTip('发送弹幕失败');
    else if (this.state === 'special') {
      // In a scene the flood limit doesn't apply. The comment is posted before the scene moves on,
      // so it stands ahead of the reaction.
      this.addBulletScence(1, bubbleId);
      this.tryOpenNextSpeciaTheater(index);
    } else if (roleSendBullet.amount >= FLOOD.amount && roleSendBullet.time > 0) game.mgrTip.showMsgTip('不能频繁刷屏哦！');
    else {
      roleSendBullet.amount++;
      roleSendBullet.time = FLOOD.seconds;
      this.addBulletScence(1, bubbleId);
      this.setRoleOpptionContent();
    }
  }
  onTouchButtonComment1(): void {
    this.addRoleBulletChat(0);
  }
  onTouchButtonComment2(): void {
    this.addRoleBulletChat(1);
  }
  onTouchButtonComment3(): void {
    this.addRoleBulletChat(2);
  }

  onTouchButtonPlayBg(touch: Touch): void {
    if (touch.isClick()) this.playeHeartEffect(touch);
  }
  playeHeartEffect(touch: Touch): void {
    const { y } = touch.getLocation();
    const panel = this.nodeGift.worldBounds;
    // Only the height is compared, so a tap to the left or right of the open gift panel gives no
    // heart either.
    if (this.nodeGift.active && y >= panel.y && y <= panel.y + panel.height) return;
    heartRises(this.nodeHearts, this.nodeHearts.toLocal(touch.getLocation()));
    this.hosts++;
    this.labelHostAmount.string = formatMoney(this.hosts);
    const popup = this.nodeAddHostAmount;
    // Without this, the fade of an earlier tap would go on and hide the new +1 too soon.
    stopTweens(popup);
    this.labelAddHostAmount.string = '+1';
    popup.active = true;
    popup.opacity = 255;
    tween(popup).to(0.6, { opacity: 0 }).set({ active: false }).start();
  }

  // ——— scenes in which the player chooses

  /** Draws the next scene, if possible one that the player hasn't seen for long. Returns 0 if there is none. */
  randomSpeciaTheater(): number {
    const rowOf = (id: number) => cfg.get_live_streaming_special_theater_trigger_db(id)!;
    const unused = this.allSpecialTheaterIds.filter((id) => !this.useSpeciaTheaterIds.includes(id));
    // Once every scene has been used, only those with bRepeat can come again. If there are none,
    // the draw below has nothing to choose from and the method returns 0.
    const left = unused.length > 0 ? unused : this.allSpecialTheaterIds.filter((id) => rowOf(id).bRepeat);
    const fresh = game.mgrLiveStreaming.getFreshTheaters(this.anchorId, left);
    // Weighted by the column wight. Fresh scenes are preferred, but if none is fresh, all that are
    // left take part.
    const trigger = RoundTableProbability((fresh.length > 0 ? fresh : left).map(rowOf), 'wight');
    this.specialTheaterId = trigger?.specialTheaterId ?? 0;
    if (!trigger) return 0;
    if (!this.useSpeciaTheaterIds.includes(trigger.id)) this.useSpeciaTheaterIds.push(trigger.id);
    game.mgrLiveStreaming.playTheater(this.anchorId, trigger.id, this.allSpecialTheaterIds.length);
    return this.specialTheaterId;
  }
  private get scene(): LiveStreamingSpecialTheaterRow | undefined {
    return cfg.get_live_streaming_special_theater_db(this.specialTheaterId);
  }
  private beginTheater(): void {
    this.state = 'special';
    this.speciaTheaterFaild = false;
    this.openCurSpeciaTheater();
  }
  openCurSpeciaTheater(): void {
    const { scene } = this;
    if (!scene) return;
    this.curSpeciaDurtionTime = 0;
    this.curSpeciaMaxTime = scene.durtionTime;
    // Pairs places with comments by position: optionIndex 1, 3 with optionId 20, 21 gives 20 at
    // place 1 and 21 at place 3. It must be set before the buttons are filled.
    this.specialOpptionIds = Object.fromEntries(scene.optionIndex.map((place, i) => [place, scene.optionId[i]!]));
    this.setRoleOpptionContent();
    this.tryAddSpeciaTheaterEffect();
    this.sayScene(scene);
  }
  private sayScene({ anchorBubbleId }: LiveStreamingSpecialTheaterRow): void {
    const { desc, stopTime, id } = cfg.get_live_streaming_anchor_bubble_db(anchorBubbleId)!;
    this.playEmergencyAnchorBubble(desc, stopTime, id, true, () => this.tryOverSpeciaTheater());
  }
  tryAddSpeciaTheaterEffect(): void {
    const { effect, effectValue } = this.scene!;
    if (effect === 'addExp') this.refreshLevels(game.mgrLiveStreaming.addExp(this.anchorId, effectValue));
    if (effect === 'happeGift') game.mgrLiveStreaming.oppenHappyGift(this.anchorId, effectValue);
    this.changeHappyGiftState();
  }
  tryOpenNextSpeciaTheater(index: number): void {
    const { scene } = this;
    if (!scene || scene.optionIndex.length === 0) return;
    // Buttons count from 0 and places from 1. With optionIndex 1, 3 the third button finds
    // position 1 and leads to the second follow-up scene. The second button holds an ordinary
    // comment, finds -1 and leads to faildTheaterId.
    const answer = scene.optionIndex.indexOf(index + 1);
    if (answer < 0) this.speciaTheaterFaild = true;
    this.specialTheaterId = answer < 0 ? scene.faildTheaterId : scene.nextSpecialTheaterId[answer]!;
    this.openCurSpeciaTheater();
  }
  private playTheater(dt: number): void {
    // The time to answer stands still while bChoosing is set.
    if (!this.bChoosing) this.curSpeciaDurtionTime += dt;
    this.letShout();
    const { scene } = this;
    // A scene without options has no time limit. It ends through the callback of its last line.
    if (!scene?.optionIndex.length) return;
    const left = this.curSpeciaMaxTime - this.curSpeciaDurtionTime;
    // Repeats a question that was interrupted, for example by thanks for a gift.
    if (left > MIN_SECONDS_TO_REPEAT && !this.speech.bPlay) this.sayScene(scene);
    if (left > 0) return;
    // The player hasn't answered in time.
    const [line] = this.draw('shrug');
    // Cleared before the last words, because tryOverSpeciaTheater leaves only a scene without
    // options. It also keeps the next frame from running into the time limit again.
    this.specialTheaterId = 0;
    if (line) this.playEmergencyAnchorBubble(line.dsec, line.delayTime, line.id, true, () => this.tryOverSpeciaTheater());
    else this.tryOverSpeciaTheater();
  }
  /** Lets viewers suggest answers to the player. */
  private letShout(): void {
    const { scene } = this;
    // Uses the same clock as random chatter, which is silent during a scene.
    if (!scene?.optionId.length || this.bulletTime < SECONDS_BETWEEN_HINTS) return;
    this.bulletTime = 0;
    this.audience.shout(cfg.get_live_streaming_Role_bubble_db(randomOne(scene.optionId)!)!.label);
  }
  /** Ends the scene after its last words. A scene that ends with a question goes on until the player answers. */
  tryOverSpeciaTheater(): void {
    // A callback that comes after the scene was left must not change the state, hence the check.
    if (this.fsm.getCurState() === STREAM.ST_SPECIAL && !this.scene?.optionIndex.length) this.fsm.setNextState(STREAM.ST_CHAT);
  }
  private endTheater(): void {
    this.state = 'normal';
    this.specialTheaterId = 0;
    // Counts from the end of a scene, so at least 17 seconds of chat lie between two scenes.
    this.speciaTheaterTime = 0;
    // Cleared before the buttons are filled, or the old answers would keep their places.
    this.specialOpptionIds = {};
    this.setRoleOpptionContent();
  }

  // ——— lucky bag, and following

  changeHappyGiftState(): void {
    const { bOppenHappyGift, happyGiftLeftTime } = game.mgrLiveStreaming.getAnchorInfor(this.anchorId);
    // Rounded up, so the label turns to the word for opening only when no time at all is left:
    // 75.2 seconds show as 1:16, and 0.3 as 0:01.
    const seconds = Math.ceil(happyGiftLeftTime);
    this.buttonHappyGift.node.active = bOppenHappyGift;
    this.nodeHappyGiftActive.active = seconds === 0;
    this.labelHappyGiftTime.string = seconds === 0 ? '打开' : `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
  }
  onTouchButtonHappyGift(): void {
    game.mgrLiveStreaming.tryObtainHappyGiftReward(this.anchorId);
    this.changeHappyGiftState();
  }
  private showAttention(): void {
    const { bAttention } = game.mgrLiveStreaming.getAnchorInfor(this.anchorId);
    this.nodeAttention.active = bAttention;
    this.nodeNoAttention.active = !bAttention;
  }
  onTouchButtonAttention(): void {
    // The returned value picks the message, while the button is redrawn from what the manager
    // holds.
    const bFollows = game.mgrLiveStreaming.changeAttention(this.anchorId);
    game.mgrTip.showMsgTip(bFollows ? '关注了！开播时，亮相上有红点。' : '不关注了');
    this.showAttention();
  }
}
