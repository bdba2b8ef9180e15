import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import { picture } from '@/kit/build';
import { spoken } from '@/kit/speech';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import { SOUND } from '@/zvframework/sounds';
import type { RobotData } from '../record';
import type { Crowd } from './Crowd';
import { type Camp, ENEMY_CAMP, LAST_ROUND, MY_CAMP, ROUND_LENGTH } from './camps';
import { HappyFightRobot, ROBOT_STATE } from './HappyFightRobot';
import { RingClock } from './RingClock';
import { play } from './sounds';

/** Hp of the training dummy, which can't be beaten. */
const DUMMY_HP = 99_999;
/** Seconds for which a heavy hit stops the picture. */
const PAUSE_AFTER_HIT = 0.07;
/** Seconds for which the loser lies on the ground. */
const SECONDS_ON_GROUND = 1.5;
const ICON = 36;
const ICONS_IN_ROW = 7;

interface PropIcon {
  propId: number;
  node: Node;
  bUsed: boolean;
}

/** Runs a fight: whose turn it is, what both sides have left, and the effects that the robots borrow. */
export class HappyFighterController extends Component {
  static instance: HappyFighterController | null = null;
  globalSpeedScale = 1;
  /** Everything in the ring waits by this clock. */
  readonly clock = new RingClock();
  panel: object | null = null;
  /** The spectators; null for a fight without them. */
  crowd: Crowd | null = null;

  labelActionValue1!: Label;
  labelActionValue2!: Label;
  hpProgress1!: ProgressBar;
  hpProgress2!: ProgressBar;
  labelHp1!: Label;
  labelHp2!: Label;
  myPropNodes!: Node;
  enemyPropNodes!: Node;

  myBuffEffBack!: Node;
  myDebuffEffBack!: Node;
  myBuffEffFront!: Node;
  myDebuffEffFront!: Node;
  myAttackSk!: Spine;
  myBati!: Node;
  mySmoke!: Node;
  myBed!: Node;
  /** The quilt over the sleeping robot. */
  myQuilt!: Node;
  myYinFu!: Spine;
  myMoney!: Node;
  myDelivery!: Node;
  myDodge!: Node;
  myDamage!: Label;
  mySkillName!: Node;
  enemyBuffEffBack!: Node;
  enemyDebuffEffBack!: Node;
  enemyBuffEffFront!: Node;
  enemyDebuffEffFront!: Node;
  enemyAttackSk!: Spine;
  enemyBati!: Node;
  enemySmoke!: Node;
  enemyBed!: Node;
  enemyQuilt!: Node;
  enemyYinFu!: Spine;
  enemyMoney!: Node;
  enemyDelivery!: Node;
  enemyDodge!: Node;
  enemyDamage!: Label;
  enemySkillName!: Node;
  nodeBlack!: Node;
  knowledge!: Spine;

  /** Robots in the order of their turns: the first one acts next. */
  actionQueueRobots: HappyFightRobot[] = [];
  readonly campRobots = new Map<Camp, HappyFightRobot>();
  private readonly icons = new Map<Camp, PropIcon[]>();
  /** Props that were used before they had an icon. */
  private readonly usedBefore = new Map<Camp, number[]>();
  private readonly words = new Map<Camp, Node>();
  private still = 0;

  override onLoad(): void {
    HappyFighterController.instance = this;
    MsgHandler.registerListeners(this, {});
    this.initBuffNode();
    for (const camp of [MY_CAMP, ENEMY_CAMP] as const) {
      const { AttackSk, Bati, Smoke, Bed, Quilt, YinFu, Money, Delivery, Dodge, Damage, SkillName } = this.signsOf(camp);
      for (const sign of [AttackSk, Bati, Smoke, Bed, Quilt, YinFu, Money, Delivery, Dodge, Damage.node, SkillName]) sign.active = false;
    }
    this.knowledge.active = false;
    this.nodeBlack.active = false;
  }
  override onDestroy(): void {
    MsgHandler.removeListeners(this);
    if (HappyFighterController.instance === this) HappyFighterController.instance = null;
  }
  private initBuffNode(): void {
    for (const camp of [MY_CAMP, ENEMY_CAMP] as const) {
      const { BuffEffBack, DebuffEffBack, BuffEffFront, DebuffEffFront } = this.signsOf(camp);
      for (const glow of [BuffEffBack, DebuffEffBack, BuffEffFront, DebuffEffFront]) glow.active = false;
    }
  }
  signsOf(camp: Camp) {
    const side = camp === MY_CAMP ? 'my' : 'enemy';
    return {
      BuffEffBack: this[`${side}BuffEffBack`],
      DebuffEffBack: this[`${side}DebuffEffBack`],
      BuffEffFront: this[`${side}BuffEffFront`],
      DebuffEffFront: this[`${side}DebuffEffFront`],
      AttackSk: this[`${side}AttackSk`],
      Bati: this[`${side}Bati`],
      Smoke: this[`${side}Smoke`],
      Bed: this[`${side}Bed`],
      Quilt: this[`${side}Quilt`],
      YinFu: this[`${side}YinFu`],
      Money: this[`${side}Money`],
      Delivery: this[`${side}Delivery`],
      Dodge: this[`${side}Dodge`],
      Damage: this[`${side}Damage`],
      SkillName: this[`${side}SkillName`],
    };
  }

  // ——— a fight

  initRobot(myRobotData: RobotData, enemyRobotData: RobotData, bTrainMode = false): void {
    this.clear();
    const mine = new HappyFightRobot(myRobotData, this.node, MY_CAMP, this);
    this.campRobots.set(MY_CAMP, mine);
    const foe = new HappyFightRobot(enemyRobotData, this.node, ENEMY_CAMP, this);
    this.campRobots.set(ENEMY_CAMP, foe);
    if (bTrainMode) Object.assign(foe, { maxHp: DUMMY_HP, hp: DUMMY_HP });
    for (const { propId } of myRobotData.props) this.addProp(MY_CAMP, propId);
    for (const { propId } of enemyRobotData.props) this.addProp(ENEMY_CAMP, propId);
    this.actionQueueRobots = [mine, foe];
    this.refreshFigherInfo(true);
    this.updateRobotAction();
  }
  /** Removes everything of an earlier fight. */
  private clear(): void {
    for (const robot of this.campRobots.values()) robot.destroy();
    for (const { node } of [...this.icons.values()].flat()) node.destroy();
    for (const map of [this.campRobots, this.icons, this.usedBefore]) map.clear();
    this.clock.clear();
    this.still = 0;
  }
  getRobotByCamp(camp: Camp): HappyFightRobot {
    return this.campRobots.get(camp)!;
  }
  getCurFirstRobotInfo(): HappyFightRobot {
    return this.actionQueueRobots[0]!;
  }
  /** Stops the picture for a moment after a heavy hit. */
  holdStill(): void {
    this.still = PAUSE_AFTER_HIT;
    for (const { spine } of this.campRobots.values()) spine.skeleton.paused = true;
  }
  tryUpdate(dt: number): void {
    if (this.still > 0) {
      this.still -= dt;
      if (this.still <= 0) for (const { spine } of this.campRobots.values()) spine.skeleton.paused = false;
      return;
    }
    this.clock.tick(dt);
    this.crowd?.tick(dt);
    for (const robot of this.campRobots.values()) robot.FSM.update(dt);
  }

  // ——— order of the rounds

  updateRobotAction(): void {
    const least = Math.min(ROUND_LENGTH, ...this.actionQueueRobots.map(({ actionValue }) => actionValue));
    for (const robot of this.actionQueueRobots) robot.actionValue -= least;
    this.actionQueueRobots.sort((a, b) => a.actionValue - b.actionValue);
  }
  /** Called when a robot has had its turn. On a tie the other one comes first. */
  actionRobot(robot: HappyFightRobot): void {
    robot.actionValue = ROUND_LENGTH / robot._speed;
    this.actionQueueRobots = [...this.actionQueueRobots.filter((other) => other !== robot), robot];
  }

  /** Whether the fight is over: a robot has no hp left, or the last round is played. */
  checkRobotDie(): boolean {
    const robots = [...this.campRobots.values()];
    return robots.some(({ hp }) => hp <= 0) || robots.some(({ rounds }) => rounds >= LAST_ROUND);
  }
  /** Whether the player's robot has won: the other one has no hp left, or the smaller share of its hp. */
  overGame(): boolean {
    const [mine, foe] = [this.getRobotByCamp(MY_CAMP), this.getRobotByCamp(ENEMY_CAMP)];
    if (mine.hp <= 0 || foe.hp <= 0) return mine.hp > 0;
    return mine.hp / mine.maxHp > foe.hp / foe.maxHp;
  }

  // ——— health and props of both sides

  refreshFigherInfo(bInstant = false): void {
    const sides = [
      [this.getRobotByCamp(MY_CAMP), this.labelActionValue1, this.hpProgress1, this.labelHp1],
      [this.getRobotByCamp(ENEMY_CAMP), this.labelActionValue2, this.hpProgress2, this.labelHp2],
    ] as const;
    for (const [robot, action, bar, label] of sides) {
      action.string = `${Math.round(robot.actionValue)}`;
      label.string = `${Math.ceil(robot.hp)}/${robot.maxHp}`;
      const [from, to] = [bar.progress, Math.max(0, robot.hp / robot.maxHp)];
      if (bInstant) bar.progress = to;
      else
        this.clock.anew(bar.node, 0.3, (part) => {
          bar.progress = from + (to - from) * part;
        });
    }
  }
  addProp(camp: Camp, propId: number): void {
    const icons = this.icons.get(camp) ?? [];
    const row = camp === MY_CAMP ? this.myPropNodes : this.enemyPropNodes;
    const node = row.addChild(propResouce(propId));
    const [column, line] = [icons.length % ICONS_IN_ROW, Math.floor(icons.length / ICONS_IN_ROW)];
    node.setPosition((camp === MY_CAMP ? 1 : -1) * (column + 0.5) * (ICON + 4), -(line + 0.5) * (ICON + 4));
    this.icons.set(camp, [...icons, { propId, node, bUsed: false }]);
    const before = this.usedBefore.get(camp) ?? [];
    if (!before.includes(propId)) return;
    before.splice(before.indexOf(propId), 1);
    this.useProp(camp, propId);
  }
  useProp(camp: Camp, propId: number): void {
    const icon = this.icons.get(camp)?.find((one) => one.propId === propId && !one.bUsed);
    if (!icon) {
      this.usedBefore.set(camp, [...(this.usedBefore.get(camp) ?? []), propId]);
      return;
    }
    icon.bUsed = true;
    const { node } = icon;
    const [paper, thing, line] = node.children;
    paper!.color = 0x8a82b4;
    thing!.opacity = 100;
    line!.active = true;
    this.clock.during(node, 0.25, (part) => {
      node.scale = 1 + 0.4 * Math.sin(Math.PI * part);
    });
  }

  // ——— effects and speech

  /** Turns the light off for a moment, in which the hit happens. */
  playBlack(callback: () => void): void {
    const { nodeBlack } = this;
    nodeBlack.active = true;
    this.clock.anew(
      nodeBlack,
      1.2,
      (part) => {
        nodeBlack.opacity = Math.round(244 * Math.min(1, part * 20, (1 - part) * 20));
      },
      () => {
        nodeBlack.active = false;
        callback();
      },
    );
  }
  showKnowledge(robot: HappyFightRobot): void {
    const { knowledge } = this;
    knowledge.active = true;
    knowledge.setPosition(robot.x, robot.y + 190);
    knowledge.play('skill01', false);
    this.clock.anew(knowledge, knowledge.skeleton.lengthOf('skill01') || 0.05, null, () => {
      knowledge.active = false;
    });
  }
  /** Lets the winner help the loser up. Returns how many seconds that takes. */
  goodbye(bWin: boolean): number {
    const [winner, loser] = bWin
      ? [this.getRobotByCamp(MY_CAMP), this.getRobotByCamp(ENEMY_CAMP)]
      : [this.getRobotByCamp(ENEMY_CAMP), this.getRobotByCamp(MY_CAMP)];
    if (loser.FSM.getNextState() !== ROBOT_STATE.ST_OVER) loser.overGame();
    play(bWin ? SOUND.levelUp : SOUND.platesFull);
    this.crowd?.over();
    winner.leaveRing();
    this.clock.after(this.node, SECONDS_ON_GROUND, () => {
      winner.moveSpeed = 700;
      winner.moveToTarget(loser.x - 140 * winner.forward, () => {
        loser.spine.play('cheer');
        winner.spine.play('cheer');
      });
    });
    return SECONDS_ON_GROUND + 1.9;
  }
  /** Shows a line of one robot in place of its last one. */
  say(camp: Camp, line: string): void {
    this.words.get(camp)?.destroy();
    const robot = this.campRobots.get(camp);
    if (!robot) return;
    const bubble = this.node.addChild(spoken(line), 30);
    bubble.setPosition(robot.x, robot.y + 185);
    this.words.set(camp, bubble);
    this.clock.during(
      bubble,
      2,
      (part) => {
        bubble.scale = part < 0.15 ? ease.backOut(part / 0.15) : part > 0.92 ? (1 - part) / 0.08 : 1;
      },
      () => bubble.destroy(),
    );
  }
}

/** Returns the icon of a prop for the row of its side. */
function propResouce(propId: number): Node {
  const node = new Node('prop');
  const { icon, tint } = cfg.get_happy_fight_prop_db(propId)!;
  const paper = node.addChild(picture('game/robotfight/cell', { width: ICON, height: ICON }));
  paper.color = Number.parseInt(tint.slice(1), 16);
  node.addChild(picture(icon, { width: ICON - 9, height: ICON - 9 }));
  node.addChild(picture('game/robotfight/used', { width: ICON, height: ICON })).active = false;
  return node;
}
