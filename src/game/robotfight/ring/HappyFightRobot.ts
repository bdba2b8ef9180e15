import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import { random, randomOne } from '@/zvframework/tools/random';
import type { FightProp, RobotData } from '../record';
import { PROP, prop_type, robot_skill } from '../rows';
import { type Camp, MY_CAMP } from './camps';
import type { HappyFighterController } from './HappyFighterController';
import { RobotEffects } from './RobotEffects';
import { PROP_FLIGHT_HEIGHT } from './RobotFigure';
import { play, playBegin } from './sounds';

export const ROBOT_STATE = {
  ST_START_ROUND: 1,
  ST_IDLE: 2,
  ST_RUN_TO: 3,
  ST_RUN_BACK: 4,
  ST_TAKE_PROP: 5,
  ST_DISCARD_PROP: 6,
  ST_THROW: 7,
  ST_ATTACK_JZ: 8,
  ST_ATTACK_YC: 9,
  ST_CALL: 10,
  ST_ATTACKED: 11,
  ST_DODGE: 12,
  ST_SHADOWLESS_LEG: 13,
  ST_ONE_PUNCH: 14,
  ST_FRIEND: 15,
  ST_LYING_FLAT: 16,
  ST_PROP_BOOM: 17,
  ST_KNOWLEDGE_IS_POWER: 18,
  ST_OVER: 19,
} as const;
const ST = ROBOT_STATE;
/** Effect props that have a state of their own. */
const ownState: Record<number, number> = {
  [PROP.shadowlessLeg]: ST.ST_SHADOWLESS_LEG,
  [PROP.onePunch]: ST.ST_ONE_PUNCH,
  [PROP.friends]: ST.ST_FRIEND,
  [PROP.lyingFlat]: ST.ST_LYING_FLAT,
  [PROP.propBoom]: ST.ST_PROP_BOOM,
};
/** Map units between two robots for a blow. */
const REACH = 132;
/** First and last row of `happy_fight_buff_db` from which the television's skill draws. */
const [FIRST_SEEN, LAST_SEEN] = [111, 125];

/** One of the two robots in the ring. It plays its rounds, prop by prop, and reacts to hits in between. */
export class HappyFightRobot extends RobotEffects {
  readonly FSM = new SFSM();
  roundCallback: (() => void) | null = null;
  /** Number of rounds that it has begun. */
  rounds = 0;
  /** Whether its round is due but has to wait for the end of a reaction. */
  private bRoundWanted = false;
  /** Whether it is playing its round, which no reaction may interrupt. */
  private bInRound = false;
  /** Number of its reactions. An older one that ends later is ignored. */
  private reaction = 0;

  constructor(data: RobotData, parent: Node, camp: Camp, controller: HappyFighterController) {
    super(data, camp, controller);
    for (const prop of [...this.props].reverse()) {
      const row = game.mgrHappyFight.getEffectPropLevelConfig(prop.propId, prop.level);
      if (!row?.bPassive) continue;
      this.props.splice(this.props.indexOf(prop), 1);
      controller.useProp(camp, prop.propId);
      this.giveSelf(row.selfBuffIds);
    }
    this.dress(cfg.get_robot_db(data.robotId)!.spine, parent);
    this.buildStates();
    this.FSM.update(0);
    this.FSM.setNextState(ST.ST_IDLE);
  }
  private buildStates(): void {
    const enter: Record<number, () => void> = {
      [ST.ST_START_ROUND]: this.inStartRound,
      [ST.ST_IDLE]: this.inIdle,
      [ST.ST_RUN_TO]: this.inRunTo,
      [ST.ST_RUN_BACK]: this.inRunBack,
      [ST.ST_TAKE_PROP]: this.inTakeProp,
      [ST.ST_DISCARD_PROP]: this.inDiscardProp,
      [ST.ST_THROW]: this.inThrow,
      [ST.ST_ATTACK_JZ]: this.inAttackJz,
      [ST.ST_ATTACK_YC]: this.inAttackYc,
      [ST.ST_CALL]: this.inCall,
      [ST.ST_ATTACKED]: this.inAttacked,
      [ST.ST_DODGE]: this.inDodge,
      [ST.ST_SHADOWLESS_LEG]: this.inShadowlessLeg,
      [ST.ST_ONE_PUNCH]: this.inOnePunch,
      [ST.ST_FRIEND]: this.inFriend,
      [ST.ST_LYING_FLAT]: this.inLyingFlat,
      [ST.ST_PROP_BOOM]: this.inPropBoom,
      [ST.ST_KNOWLEDGE_IS_POWER]: this.inKnowledgeIsPower,
      [ST.ST_OVER]: this.inOver,
    };
    for (const [id, fun] of Object.entries(enter)) this.FSM.rgState(Number(id), fun, null, null, this);
  }

  // ——— rounds

  /** Begins the next round. `callback`: called once when it has ended. */
  doRoundAction(callback: () => void): void {
    this.roundCallback = callback;
    this.bRoundWanted = true;
    if (this.FSM.getCurState() === ST.ST_IDLE && this.FSM.getNextState() === ST.ST_IDLE) this.startRound();
  }
  private startRound(): void {
    this.bRoundWanted = false;
    this.bInRound = true;
    this.rounds++;
    // Draws the acting robot in front of the other one.
    this.zIndex = 1;
    this.enemyRobot.zIndex = 0;
    if (this.isInStopRound()) {
      // A robot that has to miss a round draws no prop, but plays what it was given before.
      this.FSM.setNextState(ST.ST_START_ROUND);
      return;
    }
    this.roundProps.push(randomOne(this.props) ?? null);
    this.FSM.setNextState(this.initSkill === robot_skill.knowledge_is_power ? ST.ST_KNOWLEDGE_IS_POWER : ST.ST_START_ROUND);
  }
  getCurRoundProp(): FightProp | null {
    return this.roundProps[0] ?? null;
  }
  endEntry(): void {
    this.roundProps.shift();
    this.FSM.setNextState(ST.ST_START_ROUND);
  }
  private inStartRound(): void {
    if (this.roundProps.length === 0) {
      this.endRound();
      return;
    }
    this.showBed(false);
    if (this.isHolding()) this.FSM.setNextState(ST.ST_DISCARD_PROP);
    else this.FSM.setNextState(this.getCurRoundProp() ? ST.ST_TAKE_PROP : ST.ST_RUN_TO);
  }
  private endRound(): void {
    this.gameController.actionRobot(this);
    this.gameController.updateRobotAction();
    this.bInRound = false;
    this.callBack();
    this.FSM.setNextState(ST.ST_IDLE);
    this.countBuffs();
  }
  private callBack(): void {
    const callback = this.roundCallback;
    this.roundCallback = null;
    callback?.();
  }
  private inIdle(): void {
    this.playIdle();
    if (this.bRoundWanted) this.startRound();
  }

  // ——— taking out and putting away props

  private inTakeProp(): void {
    const prop = this.getCurRoundProp()!;
    const { propId, level } = prop;
    const { mgrHappyFight } = game;
    const at = this.props.indexOf(prop);
    if (at >= 0) this.props.splice(at, 1);
    this.gameController.useProp(this.camp, propId);
    const row = cfg.get_happy_fight_prop_db(propId)!;
    this.playMySkillName(row.nameIcon);
    this.gameController.crowd?.prop(propId);
    playBegin(propId);
    const hold = (bone: 'jz' | 'yc', state: number) => {
      // The prop comes out of the robot's belly and can't be seen for a moment.
      const thing = this.getNodeProp(propId);
      this.spine.link(thing, bone);
      this.playTakeAnim(() => this.FSM.setNextState(state));
    };
    if (row.propType === prop_type.effect) {
      const state = ownState[propId] ?? ST.ST_CALL;
      if (mgrHappyFight.getEffectPropLevelConfig(propId, level)!.bNoUseProp) this.FSM.setNextState(state);
      else hold('yc', state);
    } else if (row.propType === prop_type.throw) {
      const { selfBuffIds, throwType } = mgrHappyFight.getThrowPropLevelConfig(propId, level)!;
      this.giveSelf(selfBuffIds);
      hold(throwType === 1 ? 'jz' : 'yc', ST.ST_THROW);
    } else hold('jz', ST.ST_RUN_TO);
  }
  private inDiscardProp(): void {
    this.hideProp();
    this.FSM.setNextState(ST.ST_START_ROUND);
  }

  // ——— blows

  private inRunTo(): void {
    this.moveToTarget(this.enemyRobot.x - REACH * this.forward, () => this.FSM.setNextState(ST.ST_ATTACK_JZ));
  }
  private inRunBack(): void {
    this.runHome();
  }
  private runHome(): void {
    this.moveToTarget(this.initX, () => {
      this.faceFoe();
      this.endEntry();
    });
  }
  private inAttackJz(): void {
    const prop = this.getCurRoundProp();
    const row = prop && game.mgrHappyFight.getCloserPropLevelConfig(prop.propId, prop.level);
    const half = this.playAttackAnim(row?.useAnim ?? 'atk') / 2;
    const bDodged = this.isEnemyDodge();
    const damage = row ? this.baseDamage(row.damageType, row.damageValue) : (this.power * game.mgrHappyFight.baseConfig.attackDamageRate) / 100;
    if (!row && !bDodged) game.mgrTip.showMsgTip('普通攻击！');
    this.clock.after(this, half, () => {
      if (bDodged) this.enemyRobot.react('dodge');
      else this.landHit(damage, this.curPropId);
      this.clock.after(this, half, () => {
        if (row) this.runHome();
        else this.FSM.setNextState(ST.ST_RUN_BACK);
      });
    });
  }

  // ——— throws

  private throwRow() {
    const { propId, level } = this.getCurRoundProp()!;
    return game.mgrHappyFight.getThrowPropLevelConfig(propId, level)!;
  }
  private inThrow(): void {
    const { useAnim } = this.throwRow();
    const seconds = this.playAttackAnim(useAnim);
    this.clock.after(this, seconds / 3, () => this.FSM.setNextState(ST.ST_ATTACK_YC));
    this.clock.after(this, seconds, () => this.calmAfter(useAnim));
  }
  private inAttackYc(): void {
    const row = this.throwRow();
    const { propId } = this.getCurRoundProp()!;
    const { icon, scale } = cfg.get_happy_fight_prop_db(propId)!;
    const bItself = row.throwType === 1;
    if (bItself) this.hideProp();
    const thing = this.generateThrowItem(bItself ? icon : row.throwIcon);
    this.parent!.addChild(thing, 20).setPosition(this.x, this.y + PROP_FLIGHT_HEIGHT);
    const size = scale * 1.4;
    thing.scaleY = size;
    thing.scaleX = this.camp === MY_CAMP ? size : -size;
    thing.angle = this.camp === MY_CAMP ? -row.angle : row.angle;
    const boom = random(0, 2);
    const [from, to, first] = [this.x, this.enemyRobot.x, thing.angle];
    const fly = (part: number) => {
      thing.x = from + (to - from) * part;
      thing.angle = first - 360 * part * this.forward;
    };
    this.clock.during(thing, 0.5, fly, () => {
      thing.active = false;
      if (this.isValid) this.arrive(boom);
    });
  }
  private arrive(boom: number): void {
    const row = this.throwRow();
    const { propId } = this.getCurRoundProp()!;
    const resolve = () => {
      if (this.isEnemyDodge()) this.enemyRobot.react('dodge');
      else {
        this.giveFoe(row.enemyBuffIds);
        const value = propId === PROP.lidPrize ? row.boomDamageArr[boom]! : row.damageValue;
        this.landHit(this.baseDamage(row.damageType, value), propId);
      }
      this.clock.after(this, 1, () => this.endEntry());
    };
    if (row.effType === 0) {
      if (propId === PROP.darkness) {
        this.enemyRobot.says('谁？！');
        this.gameController.playBlack(resolve);
      } else resolve();
      return;
    }
    const path = propId === PROP.lidPrize ? row.boomEffPrefabUrls[boom]! : row.effPrefabUrl;
    const effect = this.makeEffect(row, path, row.effType === 3 ? this.enemyRobot : this, true);
    const put = () => {
      if (effect) this.putEffect(effect.node, row.effType);
    };
    if (effect && row.bEffMove) {
      this.flyToFoe(effect.node, () => {
        put();
        resolve();
      });
      return;
    }
    if (effect) this.clock.after(effect.node, effect.seconds, put);
    resolve();
  }

  // ——— hits, dodges and the end

  react(to: 'attacked' | 'dodge'): boolean {
    // Refreshed here and not in a state of the robot, because a parcel may land while the robot still reacts to the last hit.
    if (to === 'attacked') this.gameController.refreshFigherInfo();
    if (this.bInRound) {
      if (to === 'attacked') this.playAttackedEff();
      return false;
    }
    this.FSM.setNextState(to === 'attacked' ? ST.ST_ATTACKED : ST.ST_DODGE);
    return true;
  }
  /** Ends a reaction after some seconds, unless a newer one has begun. */
  private recover(seconds: number): void {
    const mine = ++this.reaction;
    this.clock.after(this, seconds, () => {
      if (mine !== this.reaction) return;
      if (this.hp <= 0) this.overGame();
      else this.FSM.setNextState(ST.ST_IDLE);
    });
  }
  private inAttacked(): void {
    this.playAttackedEff();
    this.recover(this.myBed.active ? 0 : this.play(this.isHolding() ? 'hit_wq' : 'hit'));
  }
  private inDodge(): void {
    this.playDodgeEff();
    play(SOUND.sawAir);
    this.gameController.crowd?.dodged();
    this.recover(this.myBed.active ? 0.3 : this.play(this.isHolding() ? 'avoid_wq' : 'avoid'));
  }

  /** The robot has lost and has no battery left. */
  overGame(): void {
    this.FSM.setNextState(ST.ST_OVER);
  }
  private inOver(): void {
    this.showBed(false);
    this.hideProp();
    this.play('over');
    // A round that was due won't be played, but its callback must be called.
    this.bRoundWanted = false;
    this.callBack();
  }

  /** Ends the robot's rounds and reactions after the fight, so that it can help the other one up. */
  leaveRing(): void {
    this.FSM.reset();
    this.reaction++;
    this.showBed(false);
    this.hideProp();
    this.faceFoe();
    this.spine.play('idle');
  }

  private inKnowledgeIsPower(): void {
    if (random() >= 0.5) {
      this.FSM.setNextState(ST.ST_START_ROUND);
      return;
    }
    this.tryAddBuff(random(FIRST_SEEN, LAST_SEEN), true);
    this.gameController.showKnowledge(this);
    this.playCallAnim('skill01', () => this.FSM.setNextState(ST.ST_START_ROUND));
  }
}
