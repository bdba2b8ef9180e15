import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { TOUCH, type Touch } from '@/engine/touch';
import { type Tween, tween } from '@/engine/tween';
import { picture, show, words } from '@/kit/build';
import { speech } from '@/kit/speech';
import { color } from '@/kit/style';
import { say } from '@/kit/words';
import { floatUp } from '@/world/stage/floatUp';
import { FLIGHT, type GameControllerZint, type Place, type Prop } from './GameControllerZint';
import { CELL } from './Soldiers';
import { type SubjectGrid, SubjectGridType } from './SubjectGrid';

const path = (name: string): string => `game/sandtable/${name}`;
/** Colour of the outline round numbers, by camp. */
const RIM = [0x8f6f3f, 0x2b5a94, 0xa3402f, 0x3a7a48, 0x6a4796, 0x9c5f18, 0x1f6e68] as const;
/** Length from which a drag shows an arrow. */
const SHORT = 38;
const PROPS: Record<Prop, string> = {
  ball: 'icon/joker',
  bomb: 'icon/collision',
  calm: 'icon/person-in-lotus-position',
  friends: 'icon/handshake',
};
/** Half the width, and the height, of the tower that covers the field behind its castle. */
const TOWER = { half: 18, height: 52 } as const;
/** Height of the price above the target field, so that the finger doesn't hide it. */
const PRICE_OVER = 66;
/** Height of a throw above the table. */
const THROW = 190;
/** A castle with fewer soldiers looks scared. */
const SCARED_BELOW = 8;
/** Part of its limit from which a castle looks happy. */
const HAPPY_FROM = 0.92;
const MOODS = { 1: 'joy', 2: 'cross', 3: 'worried' } as const;
/** Clouds of dust that can be seen at once. */
const CLOUDS = 14;

interface Shown {
  grid: SubjectGrid;
  node: Node;
  ground: Sprite;
  word: Sprite;
  amount: Label;
  face?: Sprite;
  camp: number;
  wrote: string;
  subject: number;
  term: number;
  mood: string;
  hits: number;
}

/**
 * Draws a battle and takes the player's orders, which are drags from castle to field. It reads the rules in each frame, and changes them only by
 * these orders.
 */
export class BattleBoard extends Component {
  /** Called when a castle is touched. */
  fOnPoint: (grid: SubjectGrid) => void = () => {};
  /** Called after a drag. `bTaken`: whether the castle carries out the order. */
  fOnOrder: (bTaken: boolean) => void = () => {};
  private battle: GameControllerZint | null = null;
  private shown: Shown[] = [];
  private readonly men = new Map<number, Node>();
  private idle: Node[] = [];
  private fields!: Node;
  private marks!: Node;
  private people!: Node;
  private castles!: Node;
  private above!: Node;
  /** Animations in the time of the battle: they stand still when it does. */
  private moving: Tween<Node>[] = [];
  private clouds = 0;
  private selected: SubjectGrid | null = null;
  private arrow!: Node;
  private shaft!: Node;

  begin(battle: GameControllerZint): void {
    this.end();
    this.battle = battle;
    const layer = (): Node => this.node.addChild(new Node());
    [this.fields, this.marks, this.people, this.castles, this.above] = [layer(), layer(), layer(), layer(), layer()];
    this.buildArrow();
    for (const row of battle.map) for (const grid of row) if (grid.bActive) this.place(grid);
    for (const one of this.shown) this.refreshGrid(one, true);
    this.node.setContentSize(battle.map[0]!.length * CELL, battle.map.length * CELL);
    this.node.on(TOUCH.start, (touch: Touch) => this.onStart(touch), this);
    this.node.on(TOUCH.move, (touch: Touch) => this.onMove(touch), this);
    this.node.on(TOUCH.end, (touch: Touch) => this.onEnd(touch), this);
    this.node.on(TOUCH.cancel, () => this.drop(), this);
  }
  end(): void {
    this.node.offTarget(this);
    this.node.removeAllChildren();
    this.men.clear();
    Object.assign(this, { battle: null, shown: [], idle: [], moving: [], clouds: 0, selected: null });
  }

  // ——— fields and castles

  private place(grid: SubjectGrid): void {
    if (grid.type === SubjectGridType.obstacle) {
      this.placeObstacle(grid);
      return;
    }
    const { x, y, bStrongPoint } = grid;
    const node = (bStrongPoint ? this.castles : this.fields).addChild(new Node());
    node.setContentSize(CELL, CELL).setPosition(x, y);
    if (bStrongPoint) this.fields.addChild(picture(path('ground0'))).setPosition(x, y);
    const ground = picture(path(bStrongPoint ? 'c0' : 'ground0'));
    const word = picture('', bStrongPoint ? { width: 18, height: 18 } : { width: 27, height: 27 });
    const { node: number, label: amount } = words('', 'number', { size: bStrongPoint ? 21 : 14, color: color.white });
    ground.setPosition(bStrongPoint ? 4 : 0, bStrongPoint ? 33 : 0);
    word.setPosition(bStrongPoint ? 18 : 0, bStrongPoint ? 78 : 6);
    number.setPosition(0, -17);
    for (const part of [ground, word]) node.addChild(part);
    const face = bStrongPoint ? node.addChild(picture(path('joy'))) : null;
    face?.setPosition(0, 8);
    node.addChild(number);
    if (bStrongPoint) node.zIndex = grid.pos.x;
    this.shown.push({
      ...{ grid, node, amount, camp: -1, wrote: '', subject: -1, term: -1, mood: '', hits: grid.hits },
      ...{ ground: ground.getComponent(Sprite)!, word: word.getComponent(Sprite)!, ...(face && { face: face.getComponent(Sprite)! }) },
    });
    if (grid.bHaveGift) this.placeGift(grid);
  }
  /** Two obstacles side by side are drawn as a cat, all others as stones. */
  private placeObstacle({ x, y, pos }: SubjectGrid): void {
    const row = this.battle!.map[pos.x]!;
    const isThere = (col: number): boolean => row[col]?.type === SubjectGridType.obstacle;
    let first = pos.y;
    while (isThere(first - 1)) first--;
    let length = 1;
    while (isThere(first + length)) length++;
    if (length !== 2) this.castles.addChild(picture(path('stone')), pos.x).setPosition(x, y);
    else if (first === pos.y) this.castles.addChild(picture(path('cat')), pos.x).setPosition(x + CELL / 2, y + 2);
  }
  private placeGift({ id, x, y }: SubjectGrid): void {
    const gift = this.marks.addChild(picture('icon/wrapped-gift', { width: 30, height: 30 }));
    gift.name = `gift ${id}`;
    gift.setPosition(x + 12, y + 14);
    tween(gift).delay(0.3).to(0.8, { scale: 1.1, opacity: 255 }).to(0.8, { scale: 0.9, opacity: 120 }).repeat().start();
  }
  takeGift({ id }: SubjectGrid): void {
    this.marks.getChildByName(`gift ${id}`)?.destroy();
  }
  private refreshGrid(one: Shown, bAll = false): void {
    const { grid, node, ground, word, amount, face } = one;
    const { camp, bStrongPoint, subject, term, soldierAmount } = grid;
    if (camp !== one.camp) {
      const bNew = one.camp >= 0;
      one.camp = camp;
      show(ground, path(bStrongPoint ? `c${camp}` : camp === 0 ? this.groundOf(grid) : `f${camp}`));
      amount.node.color = camp === 0 && !bStrongPoint ? 0x8f6f3f : color.white;
      amount.outline = camp === 0 && !bStrongPoint ? null : { color: RIM[camp]!, width: bStrongPoint ? 5 : 3 };
      word.node.opacity = bStrongPoint || camp !== 0 ? 235 : 70;
      if (bNew && !bAll) this.play(tween(node).set({ scale: 0.8 }).to(0.25, { scale: 1 }, ease.backOut));
    }
    const says = String(Math.floor(soldierAmount));
    if (says !== one.wrote) {
      one.wrote = says;
      amount.string = says;
    }
    if (subject !== one.subject || term !== one.term) {
      Object.assign(one, { subject, term });
      const row = cfg.get_subject_db(subject);
      word.node.active = row !== undefined;
      if (row) show(word, bStrongPoint ? row.icon : row.terms[term - 1]!);
    }
    if (face) {
      const mood = this.moodOf(grid);
      if (mood !== one.mood) {
        one.mood = mood;
        show(face, path(mood));
      }
    }
    if (grid.hits !== one.hits) {
      one.hits = grid.hits;
      if (node.scaleX === 1) this.play(tween(node).to(0.05, { scale: 1.1 }).to(0.05, { scale: 1 }));
    }
  }
  /** Fields of the same castle share a shade, so that the player sees where its ground ends. */
  private groundOf({ strongPointTag }: SubjectGrid): string {
    return `ground${strongPointTag < 0 ? 0 : 1 + (strongPointTag % 6)}`;
  }
  private moodOf(grid: SubjectGrid): string {
    if (grid.camp === 0) return 'sleep';
    if (grid.soldierAmount < SCARED_BELOW) return 'scared';
    if (grid.soldierAmount > grid.limitAmount * HAPPY_FROM) return 'joy';
    return MOODS[cfg.get_sand_table_emotion_db(grid.emotionId)?.type ?? 1];
  }

  // ——— each frame

  /** Shows the present state. `dt`: seconds of the battle. */
  refresh(dt: number): void {
    const { battle } = this;
    if (!battle) return;
    for (const one of this.shown) this.refreshGrid(one);
    this.refreshMen(battle);
    this.moving = this.moving.filter((one) => one.target.isValid && one.advance(dt) < 0);
  }
  private refreshMen(battle: GameControllerZint): void {
    const { men, people } = this;
    const gone = new Set(men.keys());
    const { time } = battle;
    for (const infos of battle.campedSoldierInfos)
      for (const { soldier } of infos.values()) {
        const { uuid, x, y } = soldier;
        gone.delete(uuid);
        let node = men.get(uuid);
        if (!node) {
          node = this.idle.pop() ?? people.addChild(picture(path('n1')));
          node.active = true;
          show(node.getComponent(Sprite)!, path(`${soldier.initBlood > 1 ? 's' : 'n'}${soldier.camp}`));
          men.set(uuid, node);
          node.scale = soldier.initBlood > 1.5 ? 1.3 : 1;
        } else if (node.x !== x) node.scaleX = Math.abs(node.scaleY) * (x < node.x ? -1 : 1);
        // Each soldier hops a little out of step with the others.
        node.setPosition(x, y + 7 + 3 * Math.abs(Math.sin(time * 11 + uuid)));
      }
    for (const uuid of gone) {
      const node = men.get(uuid)!;
      men.delete(uuid);
      node.active = false;
      this.idle.push(node);
    }
  }
  private play(move: Tween<Node>): void {
    this.moving.push(move);
  }

  // ——— effects and messages

  /** Shows a cloud of dust where a soldier fell. A whole crowd gets only a few clouds. */
  cloud({ x, y }: Place): void {
    if (this.clouds >= CLOUDS) return;
    this.clouds++;
    const cloud = this.above.addChild(picture(path('clash')));
    cloud.setPosition(x, y + 8);
    cloud.scale = 0.3;
    cloud.angle = (x * 7 + y * 3) % 40;
    this.play(
      tween(cloud)
        .to(0.12, { scale: 0.75 }, ease.backOut)
        .to(0.2, { scale: 0.55, opacity: 0 })
        .call(() => this.clouds--)
        .removeSelf(),
    );
  }
  showProp(prop: Prop, from: Place, to: Place, wait: number): void {
    const thing = this.above.addChild(picture(PROPS[prop], { width: 74, height: 74 }));
    thing.setPosition(from.x, from.y);
    thing.scale = 0.01;
    const flight = FLIGHT - 0.1;
    this.play(
      tween(thing)
        .delay(wait)
        .to(0.1, { scaleX: 0.5, scaleY: 0.4 }, ease.backOut)
        .parallel(
          tween(thing).jump(flight, to, THROW),
          tween(thing)
            .to(0.3, { scale: 0.65 })
            .to(flight - 0.3, { scale: 0.5 }),
        )
        .to(0.1, { opacity: 0 })
        .removeSelf(),
    );
  }
  showBurst(kind: 'boom' | 'field', { x, y }: Place): void {
    const burst = (kind === 'boom' ? this.above : this.marks).addChild(picture(path(kind === 'boom' ? 'boom' : 'mark')));
    burst.setPosition(x, y);
    burst.scale = 0.4;
    this.play(
      tween(burst)
        .to(0.2, { scale: 1 }, ease.backOut)
        .delay(kind === 'boom' ? 0.3 : 1.4)
        .to(0.4, { opacity: 0 })
        .removeSelf(),
    );
  }
  /** Shows a speech bubble over a castle for about a second. */
  shout(grid: SubjectGrid, line: string): void {
    const bubble = this.above.addChild(speech(say(line, 'label')));
    bubble.setPosition(grid.x, grid.y + 42);
    bubble.scale = 0.2;
    this.play(tween(bubble).to(0.18, { scale: 0.85 }, ease.backOut).delay(0.9).to(0.2, { opacity: 0 }).removeSelf());
  }
  /** Lets a text rise over a castle. */
  tell({ x, y }: SubjectGrid, says: string): void {
    floatUp(this.above, { x, y: y + 20 }, says, color.white, 'number');
  }
  nodeOf(grid: SubjectGrid): Node | undefined {
    return this.shown.find((one) => one.grid === grid)?.node;
  }
  /** Marks the player's castles at the start of a battle, then calls `done`. */
  markHomes(done: () => void): void {
    const own = this.shown.filter(({ grid }) => grid.bStrongPoint && grid.camp === this.battle!.selfCamp);
    let left = own.length;
    for (const { grid } of own) {
      const mark = this.above.addChild(picture(path('home')));
      mark.setPosition(grid.x, grid.y);
      mark.scale = 10;
      mark.opacity = 0;
      tween(mark)
        .to(0.5, { scale: 1, opacity: 255 })
        .parallel(
          tween(mark)
            .to(0.15, { scale: 0.9 }, ease.sineOut)
            .to(0.15, { scale: 1 }, ease.sineIn)
            .to(0.15, { scale: 1.1 }, ease.sineOut)
            .to(0.15, { scale: 1 }, ease.sineIn)
            .repeat(3),
        )
        .to(0.3, { opacity: 0 })
        .call(() => --left || done())
        .removeSelf()
        .start();
    }
    if (own.length === 0) done();
  }

  // ——— orders

  private buildArrow(): void {
    this.arrow = this.above.addChild(new Node());
    this.shaft = this.arrow.addChild(picture(path('shaft'), { width: 18, height: 40 }, 'sliced'));
    this.shaft.setAnchorPoint(0.5, 0);
    this.arrow.addChild(picture(path('arrowHead'))).name = 'head';
    this.arrow.active = false;
  }
  private at(touch: Touch): Point {
    return this.node.toLocal(touch.getLocation());
  }
  private gridAt({ x, y }: Point): SubjectGrid | undefined {
    return this.battle?.activeSubjectGrids.find((grid) => Math.abs(grid.x - x) <= CELL / 2 && Math.abs(grid.y - y) <= CELL / 2);
  }
  /** Returns the castle at a point. Its towers, which are higher than its field, count too. */
  private pointAt({ x, y }: Point): SubjectGrid | undefined {
    const near = this.battle?.strongPointList.filter((grid) => Math.abs(grid.x - x) <= 40 && y >= grid.y - 32 && y <= grid.y + 62) ?? [];
    return near.find((grid) => grid === this.gridAt({ x, y })) ?? near.sort((a, b) => Math.hypot(a.x - x, a.y - y) - Math.hypot(b.x - x, b.y - y))[0];
  }
  private onStart(touch: Touch): void {
    touch.stopPropagation();
    const point = this.pointAt(this.at(touch));
    if (!point || !this.battle) return;
    this.fOnPoint(point);
    if (point.camp === this.battle.selfCamp) this.selected = point;
  }
  private onMove(touch: Touch): void {
    const { selected } = this;
    if (!selected) return;
    const at = this.at(touch);
    this.showWay(selected, this.targetAt(at));
    const [dx, dy] = [at.x - selected.x, at.y - selected.y];
    const length = Math.hypot(dx, dy);
    this.arrow.active = length >= SHORT;
    this.arrow.setPosition(selected.x, selected.y);
    this.arrow.angle = (Math.atan2(dy, dx) * 180) / Math.PI - 90;
    this.shaft.height = Math.max(20, length - 10);
    this.arrow.getChildByName('head')!.y = length;
  }
  /**
   * Returns the target of a drag. Over the tower of another castle it is that castle; over the tower of the castle that was dragged from it is the
   * field behind.
   */
  private targetAt(at: Point): SubjectGrid | undefined {
    const field = this.gridAt(at);
    if (!field || field.bStrongPoint) return field;
    const below = this.battle?.strongPointList.find((grid) => grid.pos.x === field.pos.x + 1 && grid.pos.y === field.pos.y);
    const bTower = below && below !== this.selected && Math.abs(at.x - below.x) <= TOWER.half && at.y <= below.y + TOWER.height;
    return bTower ? below : field;
  }
  private onEnd(touch: Touch): void {
    const { selected } = this;
    const target = selected && this.targetAt(this.at(touch));
    this.drop();
    if (!selected || !target) return;
    const bTaken = selected.camp === this.battle?.selfCamp && selected.addOrder(target);
    if (bTaken) this.shout(selected, `${cfg.get_subject_db(selected.subject)?.name ?? '走'}！`);
    this.fOnOrder(bTaken);
  }
  private drop(): void {
    this.selected = null;
    if (!this.battle) return;
    this.arrow.active = false;
    this.clearWay();
  }
  private readonly way: Node[] = [];
  private shownWay = '';
  /** Shows the way to the target, and its price. Does nothing if both are as before, which is so in most moves of a finger. */
  private showWay(from: SubjectGrid, to: SubjectGrid | undefined): void {
    const steps = (to && this.battle?.findPath(from, to, false).path) ?? [];
    const end = steps.at(-1);
    const cost = Math.floor(from.against(steps));
    const shows = end ? `${from.id} ${end.id} ${cost}` : '';
    if (shows === this.shownWay) return;
    this.clearWay();
    this.shownWay = shows;
    for (const grid of steps.slice(1)) {
      const dot = this.marks.addChild(picture(path(grid === end ? 'mark' : 'dot')));
      dot.setPosition(grid.x, grid.y);
      this.way.push(dot);
    }
    if (!end || cost === 0) return;
    const price = this.above.addChild(speech(say(`要 ${cost} 人`, 'label')));
    price.setPosition(end.x, end.y + PRICE_OVER);
    this.way.push(price);
  }
  private clearWay(): void {
    this.shownWay = '';
    for (const dot of this.way.splice(0)) dot.destroy();
  }
}
