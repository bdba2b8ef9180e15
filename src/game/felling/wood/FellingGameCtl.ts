/*
 * Holds the state of the wood and applies what the player does to it. Places are drawn from one
 * shared pool in tryOnLoad, tryStart brings in the player and the squirrel, and tryUpdate then
 * runs the player, the things, the trees and the signs in that order. A stroke comes back from the
 * player as felling, which lowers the tree's hp and turns the loss into logs or an item on the
 * ground. Things call back here for their buttons and for their removal.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { blueButton, row } from '@/kit/words';
import type { Speaking } from '@/world/stage/Speaking';
import { mark } from '@/world/stage/thought';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { drawByWeight, extractOne, random, randomFloat, randomOne } from '@/zvframework/tools/random';
import type { FellingTreeRole } from './FellingTreeRole';
import { NextTree } from './NextTree';
import { FellingDropItem, FellingGrass, FellingSpiling, type FellingThing, FellingTree, FellingWood } from './objects';

const STUMPS = 4;
const THICKETS = 5;
/** Distance from which a stroke reaches a tree. */
const REACH = 230;
/** Height of a button above the player's feet, so that it doesn't cover their face. */
const OVERHEAD = 192;
/** Factor for strokes after the video for a stronger arm. */
const POWER_FACTOR = 1.5;
/**
 * Things on the ground take their zIndex from −y, so that what stands lower on the screen covers
 * what is behind it. Signs and shouts use this value to lie over them.
 */
const ABOVE_ALL = 9999;
/** Above this y a treetop is so near the edge of the screen that a bubble has room only beside it. */
const BACK = -60;
const SPEAKS = { above: { head: 62, beside: 0 }, beside: { head: -38, beside: 40 } } as const;
/** Seconds between two labels for found items, which float up over the player. */
const SECONDS_BETWEEN_GAINS = 1.5;

const homeless = [
  '我上周刚装修！',
  '又搬？',
  '松果还没拆箱！',
  '这棵也要？那我找中介了！',
  '门牌号我都背下来了！',
  '行，我走。钥匙给你。',
  '先别倒，我晾着衣服呢！',
  '押金退我，三颗松果。',
  '啄木鸟当邻居我都忍了！',
  '下一棵我要朝南的。',
  '地址改三回了，信都迷路了。',
  '暖房酒昨天才喝的！',
  '你们人也这么搬家吗？',
  '没事，我会飞……半米。',
];
const watching = [
  '好！像我年轻时。',
  '听，它在说再见。',
  '慢慢来，树不赶时间。',
  '根留着，明年还发。',
  '茶都凉了，你还没喘。',
  '种它那年，我还有刘海。',
  '给松鼠留一棵，它会记账。',
  '腰弯下去，别光胳膊使劲。',
  '这棵我认识，它不记仇。',
  '你砍你的，我替山数着。',
  '春天来种，一棵换三棵。',
];
const misses = ['风挨了一下。', '再走近点，它不咬人。', '树在那边。', '转得漂亮，树没看见。', '热身算一下。'];

interface TreeInfo {
  id: number;
  maxHp: number;
  curHp: number;
}
/** The part of the dialog that the wood uses. */
export interface FellingPanel {
  bAutoPickup: boolean;
  useOverToolRefresh(axeId: number): void;
  playTakeWood(woodId: number, from: Point, amount: number): void;
}

/** The wood: where trees and finds are, what a stroke does to them, and what can be taken. */
export class FellingGameCtl extends Component {
  nodeRoot!: Node;
  /** All places for trees and other things. */
  treePos: Node[] = [];
  player!: FellingTreeRole;
  panel!: FellingPanel;
  squirrel!: Speaking;
  /** The place of the squirrel's tree, −1 for none. */
  squirrelHome = -1;
  forester!: Speaking;
  /** Whether a video has made the player's strokes stronger, until the end of the shift. */
  bPowerful = false;

  /**
   * Keyed by place. An entry stays after its tree is felled, with curHp below 0, because dropWood
   * still reads the kind of tree from it.
   */
  readonly treeInfo: Record<number, TreeInfo> = {};
  private readonly trees: Record<number, FellingTree> = {};
  private things: FellingThing[] = [];
  /**
   * Places that are still free. A drawn place leaves this list, so that no two things start on the
   * same spot.
   */
  private posIds: number[] = [];
  /**
   * Buttons by the node of the thing they belong to, at most one for each.
   */
  private readonly tips = new Map<Node, Node>();
  private gains: { itemId: number; amount: number }[] = [];
  /**
   * Starts at the full interval, so that the first label doesn't have to wait.
   */
  private sinceGain = SECONDS_BETWEEN_GAINS;
  private nextTree!: NextTree;

  tryOnLoad(): void {
    // The pool must be filled before anything is drawn. Trees draw first, so when places run short
    // it is the stumps and thickets that become fewer.
    this.posIds = this.treePos.map((_node, i) => i);
    this.generativeTree();
    for (const posId of this.randomGotArrayDatas(STUMPS)) {
      const kind = game.mgrFelling.randomSpilingId();
      this.things.push(new FellingSpiling(this, posId, kind, game.mgrFelling.isHaveAxe(kind)));
    }
    for (const posId of this.randomGotArrayDatas(THICKETS)) this.things.push(new FellingGrass(this, posId, game.mgrFelling.randomGrassId()));
  }
  tryStart(): void {
    // The player enters before moveSquirrel, which measures distances from the player.
    this.player.enter(this);
    this.nextTree = new NextTree(this.nodeRoot);
    this.moveSquirrel();
  }
  tryUpdate(dt: number): void {
    this.player.tryUpdate(dt);
    // Loops over a copy, because taking something shortens the list.
    for (const thing of [...this.things]) thing.tryUpdata();
    for (const tree of Object.values(this.trees)) tree.tryUpdata();
    this.updateMoneyTip(dt);
    const next = this.getTheNearestTree();
    // The count is one higher than getTreeCurHp, because the last log comes loose only when the
    // tree falls and the result drops from 0 to −1.
    if (this.canFelling(next)) this.nextTree.show(this.getAreaPosition(next), this.getTreeCurHp(next) + 1);
    else this.nextTree.show(null, 0);
  }

  generativeTree(): void {
    const { mgrFelling } = game;
    for (const posId of this.randomGotArrayDatas(random(...mgrFelling.baseConfig.treeAmount))) {
      const id = mgrFelling.randomTreeId();
      const maxHp = mgrFelling.randomTreeMaxHp(id);
      this.treeInfo[posId] = { id, maxHp, curHp: maxHp };
      this.trees[posId] = new FellingTree(this, posId, id);
    }
  }
  /** Draws at most `count` places that are still free. */
  randomGotArrayDatas(count: number): number[] {
    // A missing or NaN count becomes 0, and a count above the number of free places is cut down to
    // it, so the list may be shorter than asked for, or empty.
    return Array.from({ length: Math.max(0, Math.min(count || 0, this.posIds.length)) }, () => extractOne(this.posIds)!);
  }
  getNodeRoot(): Node {
    return this.nodeRoot;
  }
  getAreaPosition(posId: number): Node {
    return this.treePos[posId]!;
  }
  getTree(posId: number): FellingTree {
    return this.trees[posId]!;
  }

  // ——— chopping

  private distanceTo(posId: number): number {
    const [{ x, y }, { node }] = [this.getAreaPosition(posId), this.player];
    return Math.hypot(x - node.x, y - node.y);
  }
  getTheNearestTree(): number {
    // A tree with exactly 0 hp still stands; it takes a value below 0 to fell it. With no tree
    // standing the result is −1, which callers must check before they use it as a place.
    const standing = Object.keys(this.treeInfo)
      .map(Number)
      .filter((posId) => this.treeInfo[posId]!.curHp >= 0);
    return standing.sort((a, b) => this.distanceTo(a) - this.distanceTo(b))[0] ?? -1;
  }
  canFelling(posId: number): boolean {
    // The sign is tested first, since −1 has no place whose distance could be measured.
    return posId >= 0 && this.distanceTo(posId) <= REACH;
  }
  playTreeAnimation(posId: number, bFromLeft: boolean): void {
    this.getTree(posId).bFellling(bFromLeft);
  }
  /** Returns how many whole logs are left in the tree, −1 if it is felled. */
  getTreeCurHp(posId: number): number {
    const { id, curHp } = this.treeInfo[posId]!;
    // With 10 hp for a log, 25 hp give 2. A stroke that takes the tree to −12 is clamped to −1 and
    // gives −1, so the difference is 3 logs however hard the last stroke was.
    return Math.floor(Math.max(-1, curHp) / cfg.get_felling_tree_db(id)!.hp);
  }
  /**
   * Applies a stroke once its animation has ended. The axe is checked only now, so without one the
   * player still swings, but the tree loses nothing.
   */
  felling(posId: number, bFromLeft: boolean): void {
    const axeId = this.player.getAxeId();
    const axe = cfg.get_axe_db(axeId);
    if (!axe || game.mgrBag.getItemAmount(axeId) < 1) {
      game.mgrTip.showMsgTip('当前没有斧头');
      return;
    }
    const info = this.treeInfo[posId]!;
    const row = cfg.get_felling_tree_db(info.id)!;
    // Must be read before curHp changes, since the logs to drop are the difference between both
    // readings.
    const before = this.getTreeCurHp(posId);
    // Rounding comes after the factor: a drawn attack of 7 takes 7 hp, or 11 with the stronger arm
    // (10.5 rounded up).
    info.curHp -= Math.round(random(...axe.attacks) * (this.bPowerful ? POWER_FACTOR : 1));
    // The wear is booked before the panel is told, so that its refresh comes after the change.
    game.mgrFelling.subDurability(info.id, axeId);
    this.panel.useOverToolRefresh(axeId);
    this.fly(posId, 'chip', 12, bFromLeft);
    game.mgrSound.play(SOUND.hammer);
    if (info.curHp < 0) this.goOver(posId, bFromLeft);
    const logs = before - this.getTreeCurHp(posId);
    // Logs take precedence: an item can drop only from a stroke that loosens no log. One strong
    // stroke may loosen several at once.
    if (logs >= 1) this.dropWood(posId, logs);
    else if (random(0, 100) <= row.dropProbability) this.dropItem(posId, drawByWeight(row.dropItems)!);
  }
  /** Called for a stroke that hits no tree: the player spins round. */
  missed(): void {
    const { spine, node } = this.player;
    tween(spine).by(0.4, { angle: 360 }, ease.quadOut).start();
    this.shout(node, randomOne(misses)!, 150);
  }
  private goOver(posId: number, bFromLeft: boolean): void {
    this.getTree(posId).changeSprite(bFromLeft);
    game.mgrSound.play(SOUND.crash);
    this.shout(this.getAreaPosition(posId), '咔——嚓！', 220);
    this.fly(posId, 'needle', 24, bFromLeft);
    // Works only because curHp is already below 0 here: the felled tree no longer counts as
    // standing, so the squirrel picks another one.
    this.moveSquirrel();
    this.squirrel.say(randomOne(homeless)!);
    if (random(0, 2) === 0) this.forester.say(randomOne(watching)!);
  }
  private shout({ x, y }: Node, says: string, above: number): void {
    const word = mark(this.nodeRoot, says, 0xffe08a, y + above);
    word.x = x;
    word.zIndex = ABOVE_ALL;
    tween(word).to(0.2, { scale: 1.5 }, ease.backOut).delay(0.7).to(0.3, { opacity: 0 }).removeSelf().start();
  }
  /** Lets chips or needles fly from a tree. */
  private fly(posId: number, what: 'chip' | 'needle', count: number, bFromLeft: boolean): void {
    const { x, y } = this.getAreaPosition(posId);
    const height = what === 'chip' ? 34 : 170;
    for (let i = 0; i < count; i++) {
      const bit = picture(`game/felling/${what}`);
      bit.angle = randomFloat(0, 180);
      // One above the tree's own zIndex, so that the bits fly in front of it but still behind
      // things that stand nearer.
      bit.zIndex = Math.round(-y) + 1;
      this.nodeRoot.addChild(bit.setPosition(x + randomFloat(-8, 8), y + height));
      // Chips fly back to the side where the player stands, needles to the opposite side. For a
      // stroke from the left, chips get −1 and needles 1.
      const away = randomFloat(20, what === 'chip' ? 90 : 150) * (bFromLeft === (what === 'chip') ? -1 : 1);
      tween(bit)
        .to(0.18, { x: x + away / 2, y: y + height + randomFloat(10, 46) }, ease.quadOut)
        .to(what === 'chip' ? 0.3 : 0.9, { x: x + away, y: y + randomFloat(-10, 14), angle: bit.angle + 200 }, ease.quadIn)
        .to(0.3, { opacity: 0 })
        .removeSelf()
        .start();
    }
  }
  /** Moves the squirrel to the nearest standing tree, which is likely to be felled next. */
  private moveSquirrel(): void {
    const home = this.getTheNearestTree();
    const { node } = this.squirrel;
    this.squirrelHome = home;
    // The old tree may have dimmed the squirrel along with itself, and a felled tree no longer
    // updates the opacity, so it is restored here.
    node.opacity = 255;
    // With no tree left the squirrel disappears, and squirrelHome is −1, which matches no tree.
    if (home < 0) {
      node.active = false;
      return;
    }
    const { x, y } = this.getAreaPosition(home);
    node.zIndex = Math.round(-y) + 1;
    Object.assign(this.squirrel, y > BACK ? SPEAKS.beside : SPEAKS.above);
    tween(node)
      .to(0.5, { x: x + 16, y: y + 150 }, ease.quadInOut)
      .start();
  }

  // ——— wood and items on the ground

  dropWood(posId: number, logs: number): void {
    const { woods } = cfg.get_felling_tree_db(this.treeInfo[posId]!.id)!;
    // The kind is drawn for each log separately, so one tree can yield different woods.
    for (let i = 0; i < logs; i++) this.things.push(new FellingWood(this, posId, drawByWeight(woods)!));
  }
  dropItem(posId: number, dropId: number): void {
    this.things.push(new FellingDropItem(this, posId, dropId));
  }
  autoPickup(node: Node): void {
    this.player.pickUp(node);
  }
  forget(thing: FellingThing): void {
    // Builds a new list instead of changing the old one, so a loop that is already running over
    // the things isn't disturbed.
    this.things = this.things.filter((one) => one !== thing);
    // The button hangs on nodeRoot and not on the thing, so destroying the thing alone would leave
    // it on the screen.
    this.destroyTilite(thing.resNode);
    thing.resNode.destroy();
  }
  doTakeWood(woodId: number, from: Point, amount = 1): void {
    game.mgrSound.play(SOUND.brick);
    this.panel.playTakeWood(woodId, from, amount);
  }

  // ——— signs above things

  showTilite(thing: Node, says: string, above: number, act: () => void): void {
    let tip = this.tips.get(thing);
    if (!tip) {
      tip = blueButton('buttonTip', says, { width: 84, height: 44, size: 18 }).build();
      tip.zIndex = ABOVE_ALL;
      tip.getComponent(ScleableButton)!.registerOnTouchCallback(() => act());
      this.nodeRoot.addChild(tip);
      this.tips.set(thing, tip);
    }
    tip.active = true;
    // The button never covers the player's face.
    tip.setPosition(thing.x, Math.max(thing.y + above, this.player.node.y + OVERHEAD));
  }
  /**
   * Keeps the button for the next time the player comes near; destroyTilite is what removes it.
   */
  hideTilite(thing: Node): void {
    const tip = this.tips.get(thing);
    if (tip) tip.active = false;
  }
  destroyTilite(thing: Node): void {
    this.tips.get(thing)?.destroy();
    this.tips.delete(thing);
  }

  /**
   * Only queues the gain. updateMoneyTip shows the labels one by one, so that several finds in
   * quick succession don't cover each other.
   */
  addItemTip(itemId: number, amount: number): void {
    this.gains.push({ itemId, amount });
  }
  private updateMoneyTip(dt: number): void {
    this.sinceGain += dt;
    // The time runs on while the queue is empty, so a find after a quiet spell gets its label in
    // the next update.
    if (this.gains.length === 0 || this.sinceGain < SECONDS_BETWEEN_GAINS) return;
    this.sinceGain = 0;
    const { itemId, amount } = this.gains.shift()!;
    const icon = picture(cfg.get_item_template_db(itemId)!.icon, { width: 30, height: 30 });
    // A gain of 2 reads "+2.0" in green. A loss brings its own minus sign and turns red, as does
    // zero.
    const { node: label } = words(`${amount > 0 ? '+' : ''}${amount.toFixed(1)}`, 'number', { color: amount > 0 ? 0x34b83c : 0xc82b2b });
    const tip = row([], { gap: 4 }).build();
    tip.addChild(icon).x = -24;
    tip.addChild(label).x = 18;
    tip.opacity = 0;
    tip.zIndex = ABOVE_ALL;
    const { x, y } = this.player.node;
    this.nodeRoot.addChild(tip.setPosition(x, y + 100));
    tween(tip)
      .to(0.3, { y: y + 115, opacity: 255 })
      .to(0.6, { y: y + 145 })
      .to(0.3, { y: y + 165, opacity: 0 })
      .removeSelf()
      .start();
  }
}
