import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { BarrageLine } from '@/kit/barrage';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomOne } from '@/zvframework/tools/random';
import { registerTouchHandler, unregisterTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { view } from '@/zvframework/view/view';
import type { Barrage } from '../Audience';
import type prefab from './vOutdoorLiveBarrage.prefab';

/** Heights at which lines run, above the heads of people in the middle of the screen. */
const barrageYs = [165, 135, 105, 75, 45, 15, -15];
const moveSpeed = 100;
/** `BEGINS`, `ENDS`: where the middle of a line starts and ends. On wide screens both lie further out. */
const [BEGINS, ENDS] = [700, -700];
/** Seconds between two lines: `USUAL`, or `HURRY` while gifts wait. */
const [USUAL, HURRY] = [3, 2];
const NINE = 21;
const OPTIONS = [1, 2, 3] as const;
const REACTIONS = { happy: 'icon/smiling-face-with-hearts', sad: 'icon/pensive-face' } as const;

interface Shown extends Barrage {
  node: BarrageLine;
  /** The player's possible answers; empty once the line is answered. */
  optionIds: readonly number[];
}

/** Lines of the viewers, which run over the street and over the player's job. */
export class vOutdoorLiveBarrage extends view<typeof prefab>() {
  private willShowBarrages: Barrage[] = [];
  private interval = USUAL;
  /** Begins at a full wait, so that the first line comes at once. */
  private passTime = USUAL;
  private nodeBarrages: Shown[] = [];
  private lastY = 0;
  /** The line for which the player chooses an answer. It stands still; null for none. */
  private clicked: Shown | null = null;
  private bTouchable = true;

  override onResourceLoaded(): void {
    // A ground may be larger than the screen: lines begin and end outside it.
    this.nodeBarragePa.isGround = true;
    this.nodeEffect.warm(Object.values(cfg.get_outdoor_live_gift_db_map()).map(({ effect }) => effect));
    MsgHandler.registerListeners(this, { MSG_OUTDOOR_LIVE_ADD_GIFT_BARRAGE: this.addGifts });
  }
  private addGifts(count: number): void {
    for (let i = 0; i < count; i++) {
      const barrage = game.mgrOutdoorLive.generateBarrage(true);
      if (barrage) this.willShowBarrages.push(barrage);
    }
  }

  override update(dt: number): void {
    if (!this.isResourceLoaded() || !game.mgrOutdoorLive.isInOutdoorLive()) return;
    this.tryWrite(dt);
    this.scroll(dt);
    // Lines can't be touched while a dialog is open over the street.
    const bTouchable = !DialogBase.hasDialogExists() || DialogBase.isFullScreen();
    if (bTouchable === this.bTouchable) return;
    this.bTouchable = bTouchable;
    if (!bTouchable) this.closeReply();
    // Hides the lines too, so that the dialog can be read.
    this.nodeBarragePa.active = bTouchable;
    for (const shown of this.nodeBarrages) this.listen(shown);
  }
  private tryWrite(dt: number): void {
    if (game.mgrGameTimer.getHour() > NINE) return;
    this.passTime += dt;
    if (this.passTime < this.interval) return;
    this.passTime = 0;
    const gift = this.willShowBarrages.shift();
    this.interval = gift ? HURRY : USUAL;
    const barrage = gift ?? game.mgrOutdoorLive.generateBarrage(false);
    if (barrage) this.write(barrage);
  }
  private scroll(dt: number): void {
    // Lines appear from behind the buttons and disappear behind the tasks.
    this.nodeBarragePa.clip = game.mgrOutdoorLive.openStreet;
    for (const { node } of this.nodeBarrages) if (node !== this.clicked?.node) node.x -= moveSpeed * dt;
    const gone = this.nodeBarrages.findIndex(({ node: { x, width } }) => x + width / 2 < ENDS && x + width < -engine.width / 2);
    if (gone >= 0) this.nodeBarrages.splice(gone, 1)[0]!.node.destroy();
  }

  private write(barrage: Barrage): void {
    const { audienceId, barrageId } = barrage;
    const who = cfg.get_outdoor_live_audience_db(audienceId);
    const row = cfg.get_outdoor_live_barrage_db(barrageId);
    if (!who || !row) return;
    const { desc, faceIcon = [], optionIds = [] } = row;
    const effect = this.receive(barrage);
    if (effect) this.nodeEffect.play(effect);
    const node = new BarrageLine({
      name: who.name,
      title: who.iconType,
      says: desc,
      faces: faceIcon,
      kind: optionIds.length > 0 ? 'ask' : 'audience',
    });
    this.lastY = randomOne(barrageYs.filter((y) => y !== this.lastY))!;
    this.nodeBarragePa.addChild(node).setPosition(Math.max(BEGINS - node.width / 2, engine.width / 2), this.lastY);
    const shown = { audienceId, barrageId, node, optionIds };
    this.nodeBarrages.push(shown);
    this.listen(shown);
  }
  /** Pays the gift that comes with a line and returns the name of its effect on the screen. */
  private receive({ audienceId, barrageId }: Barrage): string | undefined {
    const { giftId = 0, faceIcon = [] } = cfg.get_outdoor_live_barrage_db(barrageId) ?? {};
    const gift = cfg.get_outdoor_live_gift_db(giftId);
    if (!gift) return undefined;
    const { mgrOutdoorLive, mgrTask } = game;
    mgrTask.commitData('MSG_FINISH_OUTDOOR_LIVE_GET_GIFT', 1);
    mgrOutdoorLive.insertBubbleId(gift.bubbleId);
    mgrOutdoorLive.addLiveIncome(gift.money);
    mgrOutdoorLive.addGiftHistory({ name: cfg.get_outdoor_live_audience_db(audienceId)?.name ?? '', faceIcon: faceIcon[0] ?? '' });
    return gift.effect;
  }
  /** Pays the gifts that still wait when the stream ends. */
  protected override onDestroy(): void {
    for (const gift of this.willShowBarrages) this.receive(gift);
    super.onDestroy();
  }

  // ——— answers

  private listen(shown: Shown): void {
    unregisterTouchHandler(shown.node);
    if (this.bTouchable && shown.optionIds.length > 0) registerTouchHandler(shown.node, () => this.choose(shown));
  }
  private choose(shown: Shown): void {
    const bAgain = this.clicked === shown;
    this.closeReply();
    if (bAgain) return;
    this.clicked = shown;
    shown.node.zIndex = 10;
    for (const n of OPTIONS) {
      const reply = cfg.get_outdoor_live_barrage_reply_db(shown.optionIds[n - 1] ?? 0);
      this[`buttonOption${n}`].node.active = reply !== undefined;
      this[`labelOption${n}`].string = reply?.shortContent ?? '';
    }
    this.nodeReply.active = true;
    this.placeBy(this.nodeReply, shown.node);
  }
  /** Places a node below the line and within the screen. */
  private placeBy(node: Node, { x, y, width, height }: Node): void {
    const most = 512 - node.width / 2 - 16;
    node.setPosition(Math.max(-most, Math.min(most, x + width / 2 + 40)), y - height / 2 - node.height / 2 - 8);
  }
  private closeReply(): void {
    if (this.clicked) this.clicked.node.zIndex = 0;
    this.clicked = null;
    this.nodeReply.active = false;
  }
  private reply(index: number): void {
    const { clicked } = this;
    const reply = cfg.get_outdoor_live_barrage_reply_db(clicked?.optionIds[index] ?? 0);
    if (!clicked || !reply) return;
    const back = cfg.get_outdoor_live_barrage_db(clicked.barrageId)?.replyGarrageIds?.[index];
    clicked.optionIds = [];
    this.calm(clicked);
    this.react(reply.effType === 1 ? 'happy' : 'sad');
    this.closeReply();
    game.mgrTask.commitData('MSG_FINISH_OUTDOOR_LIVE_INTERACTION', 1);
    game.mgrOutdoorLive.insertBubble(reply.content);
    if (back) this.write({ audienceId: clicked.audienceId, barrageId: back });
  }
  /** Draws an answered line like all others. */
  private calm(shown: Shown): void {
    const { node } = shown;
    shown.node = new BarrageLine({ ...node.words, kind: 'audience' });
    this.nodeBarragePa.addChild(shown.node).setPosition(node.x, node.y);
    node.destroy();
  }
  private react(how: keyof typeof REACTIONS): void {
    const { node } = this.spriteReaction;
    show(this.spriteReaction, REACTIONS[how]);
    stopTweens(node);
    Object.assign(node, { active: true, opacity: 255, scale: 0.3, x: this.nodeReply.x, y: this.nodeReply.y });
    tween(node)
      .to(0.4, { scale: 1, y: node.y + 30 }, ease.backOut)
      .delay(0.5)
      .to(0.3, { opacity: 0, y: node.y + 60 })
      .set({ active: false })
      .start();
  }
  onTouchButtonOption1(): void {
    this.reply(0);
  }
  onTouchButtonOption2(): void {
    this.reply(1);
  }
  onTouchButtonOption3(): void {
    this.reply(2);
  }
}
