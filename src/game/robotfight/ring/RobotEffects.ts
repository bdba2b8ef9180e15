/*
 * Plays the props that are neither swung nor thrown: each state method starts a chain of moves,
 * effects and waits on the ring's clock, and the chain ends in `endEntry`. That call drops the
 * current prop and leads to the next one, so it must come once per prop: without it the round
 * never ends, and a second call would skip a prop. What a chain needs of its prop has to be read
 * before that. Effects come from the game's pool or from a prefab, and `putEffect` gives them back
 * accordingly.
 */
import { cfg } from '@/cfg';
import { ASSET, assets, type Prefab } from '@/engine/assets';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import type { FightProp } from '../record';
import { type EffectPropLevelRow, PROP, prop_type, type ThrowPropLevelRow } from '../rows';
import { MY_CAMP } from './camps';
import { PROP_FLIGHT_HEIGHT } from './RobotFigure';
import { RobotRules } from './RobotRules';

/**
 * Both kinds of row carry the same effect fields, so throws can use `makeEffect` too.
 */
type Show = EffectPropLevelRow | ThrowPropLevelRow;
const ABOVE = 20;
const HALF_STAGE = 600;
/** Seconds for an effect that has no animation. */
const MISSING = 0.05;

/** Props that are neither swung nor thrown. Each state plays one and then ends its part of the round. */
export abstract class RobotEffects extends RobotRules {
  abstract endEntry(): void;
  /**
   * The entry being played. Null stands for a blow without a prop, so `effectRow` may only be
   * called while an effect prop is being played.
   */
  abstract getCurRoundProp(): FightProp | null;

  protected effectRow(): EffectPropLevelRow {
    const { propId, level } = this.getCurRoundProp()!;
    return game.mgrHappyFight.getEffectPropLevelConfig(propId, level)!;
  }
  protected get curPropId(): number {
    return this.getCurRoundProp()?.propId ?? 0;
  }

  // ——— effects beside the robots

  /** Shows an effect; null if there is none. `at`: where it begins. `bStay`: a prefab stays exactly there. */
  protected makeEffect(row: Show, path: string, at: Node, bStay: boolean): { node: Node; seconds: number } | null {
    const { effType, effName, effSpineAnim, effStartPos, effOffset, effDuration } = row;
    let node: Node | null = null;
    let seconds = MISSING;
    if (effType === 1) {
      const spine = game.mgrPool.get('spine', effName) as Spine;
      spine.play(effSpineAnim, false);
      seconds = spine.skeleton.lengthOf(effSpineAnim) || MISSING;
      node = spine;
    } else if (effType === 2) {
      node = game.mgrPool.get('animNode', effName);
      seconds = node instanceof AnimNode ? node.seconds || MISSING : MISSING;
    } else if (effType === 3) {
      // Prefabs are fetched with the dialog. One that isn't there now would come too late.
      const prefab = assets.cached<Prefab>(path, ASSET.prefab);
      if (!prefab) return null;
      node = prefab.data();
      seconds = effDuration;
    }
    // Effect types other than 1 to 3 show nothing. Callers must go on without an effect then, or
    // the round would stand still.
    if (!node) return null;
    this.parent!.addChild(node, ABOVE).setPosition(at.x, at.y);
    // A staying prefab skips the start position and the mirroring, but the offset below still
    // applies to it.
    if (!(effType === 3 && bStay)) {
      if (effStartPos === 1) node.x = 0;
      if (effStartPos === 2) node.x = this.enemyRobot.x;
      // Effects are drawn facing left, like the robots.
      if (this.camp === MY_CAMP) this.mirror(node);
    }
    const { _debugPropOffsetX, _debugPropOffsetY } = game.mgrHappyFight;
    // `forward` points to the opponent, so a positive offset does as well: 50 moves the effect
    // right for `forward` 1 and left for -1.
    node.x += (effOffset[0] + _debugPropOffsetX) * this.forward;
    node.y += effOffset[1] + _debugPropOffsetY;
    return { node, seconds };
  }
  /** Mirrors an effect. Its letters have a skin that can still be read then. */
  private mirror(node: Node): void {
    node.scaleX = -node.scaleX;
    if (node instanceof Spine) node.trySetSkin('mirrored');
  }
  /**
   * Prefab nodes (type 3) are destroyed, all others go back to the pool. States that borrow a
   * spine themselves pass 1.
   */
  protected putEffect(node: Node, effType: number): void {
    if (!node.isValid) return;
    if (effType === 3) node.destroy();
    else game.mgrPool.put(node);
  }
  /** Moves an effect to the opponent in 0.6 seconds. */
  protected flyToFoe(node: Node, then: () => void): void {
    const [from, to] = [node.x, this.enemyRobot.x];
    const step = (part: number) => {
      node.x = from + (to - from) * part;
    };
    // The wait belongs to the effect: if the node is destroyed on its way, `then` is never called.
    this.clock.during(node, 0.6, step, then);
  }
  /**
   * All times count from this call and not from one another: [0.2, 0.5] gives sparks after 0.2 and
   * 0.5 seconds.
   */
  protected sparks(times: readonly number[]): void {
    for (const seconds of times) this.clock.after(this, seconds, () => this.enemyRobot.playAttackedEff(true));
  }

  /** Hits the opponent and gives it the prop's buffs, unless it dodges. */
  protected strike(row: EffectPropLevelRow): void {
    if (row.damageType === 0) return;
    if (this.isEnemyDodge()) {
      this.enemyRobot.react('dodge');
      return;
    }
    // The buffs come first, so they are already in place when the damage is worked out.
    this.giveFoe(row.enemyBuffIds);
    this.landHit(this.baseDamage(row.damageType, row.damageValue), this.curPropId);
  }

  // ——— the states

  protected inCall(): void {
    const row = this.effectRow();
    const { propId } = this.getCurRoundProp()!;
    if (row.bHideProp) this.hideProp();
    const seconds = this.playCallAnim(row.useAnim, () => this.calmAfter(row.useAnim));
    this.giveSelf(row.selfBuffIds);
    // Such a row only gives the robot its own buffs; its damage and the opponent's buffs aren't
    // read on this path.
    if (row.effType === 0) {
      // The next prop waits for the end of the move.
      this.clock.after(this, seconds, () => this.endEntry());
      return;
    }
    const resolve = () => {
      // Damage type 0 means no hit at all: no dodge, no buffs for the opponent and no second of
      // waiting.
      if (row.damageType === 0) {
        this.endEntry();
        return;
      }
      if (this.isEnemyDodge()) this.enemyRobot.react('dodge');
      else {
        this.giveFoe(row.enemyBuffIds);
        if (propId !== PROP.nagging) this.landHit(this.baseDamage(row.damageType, row.damageValue), propId);
      }
      this.clock.after(this, 1, () => this.endEntry());
    };
    // The delay counts from the start of the move, which may still be playing when the effect
    // appears.
    this.clock.after(this, row.showEffDelayTime, () => {
      const effect = this.makeEffect(row, row.effPrefabUrl, this, false);
      if (!effect) {
        resolve();
        return;
      }
      this.sparks(row.attackedEffDelayTimes);
      const done = () => {
        this.putEffect(effect.node, row.effType);
        resolve();
      };
      if (row.bEffMove) this.flyToFoe(effect.node, done);
      else this.clock.after(this, effect.seconds, done);
    });
  }

  /** Shows a glow around the feet before a strong attack. */
  private charge(x: number, y: number): void {
    const charge = game.mgrPool.get('spine', 'xuli') as Spine;
    charge.play('skill01', false);
    // The place is measured from the middle of the ring, not from the robot: for `forward` 1, an
    // `x` of 240 becomes -240.
    this.parent!.addChild(charge).setPosition(x * -this.forward, y);
    this.clock.after(charge, charge.skeleton.lengthOf('skill01') || MISSING, () => game.mgrPool.put(charge));
  }
  /** Shows an effect between the two robots for as long as the move takes. */
  private showBetween(row: EffectPropLevelRow): Spine {
    // The caller has to put this spine back; nothing here ends it.
    const effect = game.mgrPool.get('spine', row.effName) as Spine;
    effect.play(row.effSpineAnim, false);
    this.parent!.addChild(effect, ABOVE).setPosition(row.effOffset[0] * this.forward, this.y + row.effOffset[1]);
    if (this.camp === MY_CAMP) this.mirror(effect);
    return effect;
  }

  protected inShadowlessLeg(): void {
    const row = this.effectRow();
    const hurry = (moveSpeed: number, timeScale: number) => {
      this.moveSpeed = moveSpeed;
      this.spine.setTimeScale(timeScale);
    };
    this.charge(240, -115);
    this.playCallAnim('skill03', () => {
      hurry(1200, 3);
      this.moveToTarget(this.enemyRobot.x - 150 * this.forward, () => {
        // The speed stays on the robot, so it is set back here, before the blow and the way home.
        hurry(400, 1);
        this.sparks(row.attackedEffDelayTimes);
        this.giveSelf(row.selfBuffIds);
        const effect = this.showBetween(row);
        this.playCallAnim(row.useAnim, () => {
          this.strike(row);
          this.moveToTarget(this.initX, () => {
            this.faceFoe();
            this.putEffect(effect, 1);
            this.endEntry();
          });
        });
      });
    });
  }

  protected inOnePunch(): void {
    const row = this.effectRow();
    this.charge(225, -87);
    // The price is paid before the punch, even if the opponent dodges: 340 hp become 1, while 0.6
    // stays 0.6.
    this.hp = Math.min(this.hp, 1);
    this.gameController.refreshFigherInfo();
    this.playCallAnim('skill03', () => {
      this.giveSelf(row.selfBuffIds);
      const effect = this.showBetween(row);
      // Keeps the spine from going to the pool twice, when another effect may already have
      // borrowed it.
      let bShown = true;
      // Called by whichever ends first, the effect or the punch.
      const put = () => {
        if (bShown) this.putEffect(effect, 1);
        bShown = false;
      };
      this.clock.after(effect, effect.skeleton.lengthOf(row.effSpineAnim) || MISSING, put);
      this.playCallAnim(row.useAnim, () => {
        put();
        if (this.isEnemyDodge()) this.enemyRobot.react('dodge');
        else {
          // The punch doesn't go through `landHit` and uses no damage value of the row, so the
          // calls that follow the buffs are made here.
          this.giveFoe(row.enemyBuffIds);
          this.tryTriggerDelivery();
          this.addSkySoundAttckCount();
        }
        this.endEntry();
      });
    });
  }

  protected inFriend(): void {
    const row = this.effectRow();
    this.playCallAnim(row.useAnim, () => this.calmAfter(row.useAnim));
    const { enemyRobot, forward } = this;
    for (const [t, id] of game.mgrHappyFight.getFriendRobotIds(this.robotId, enemyRobot.robotId).entries()) {
      const friend = game.mgrPool.get('spine', cfg.get_robot_db(id)!.spine) as Spine;
      friend.play('run');
      friend.setTimeScale(2);
      // For `t` = 0, 1, 2 the friends start 150 below, level with and 150 above the robot, and a
      // lower one is drawn in front.
      const from = { x: -HALF_STAGE * forward, y: this.y + 150 * (t - 1) };
      this.parent!.addChild(friend, this.zIndex - 10 * (t - 1)).setPosition(from.x, from.y);
      friend.scaleX = this.spineScale * -forward;
      friend.scaleY = this.spineScale;
      const run = (part: number) => friend.setPosition(from.x + (enemyRobot.x - from.x) * part, from.y + (enemyRobot.y - from.y) * part);
      this.clock.during(friend, 1.0625, run, () => game.mgrPool.put(friend));
    }
    // The smoke rises just before the friends arrive at 1.0625 seconds, so it covers their
    // disappearance.
    this.clock.after(this, 1, () => {
      const { mySmoke } = enemyRobot;
      mySmoke.active = true;
      this.clock.anew(mySmoke, 1, (part) => {
        // Reaches full size after a third of the time, then trembles by up to 0.05.
        mySmoke.scale = ease.backOut(Math.min(1, part * 3)) + 0.05 * Math.sin(part * 40);
      });
      this.sparks(row.attackedEffDelayTimes);
      this.clock.after(this, 1, () => {
        mySmoke.active = false;
        this.giveSelf(row.selfBuffIds);
        this.strike(row);
        this.endEntry();
      });
    });
  }

  protected inLyingFlat(): void {
    const row = this.effectRow();
    // The bed stays after this entry. `inStartRound` removes it only when another entry follows,
    // so after the last one the robot sleeps on through the opponent's turn.
    this.showBed(true);
    this.playCallAnim('skill02', () => {
      this.spine.play('skill02_sleep');
      this.giveSelf(row.selfBuffIds);
      this.endEntry();
    });
  }

  protected inPropBoom(): void {
    const row = this.effectRow();
    const { mgrHappyFight } = game;
    const { x, y } = this;
    this.playCallAnim(row.useAnim, () => this.calmAfter(row.useAnim));
    this.hideProp();
    // A percentage: 60 gives 0.6 of each weapon's damage value, and a row without a value gives
    // half.
    const factor = row.damageValue > 0 ? row.damageValue / 100 : 0.5;
    const weapons = this.props.filter(({ propId }) => cfg.get_happy_fight_prop_db(propId)!.propType !== prop_type.effect);
    const picks = randomGotArrayDatas(weapons, 3);
    // The last weapon to land ends the entry, so with no weapon it has to end here.
    if (picks.length === 0) {
      this.endEntry();
      return;
    }
    for (const [t, pick] of picks.entries()) {
      const { damageType, damageValue } = mgrHappyFight.getPropLevelConfig(pick.propId, pick.level)!;
      // Worked out for all picks before the first one flies, so buffs gained in between don't
      // change it.
      const damage = this.baseDamage(damageType, damageValue * factor);
      // A weapon thrown here is used up and can't be drawn in a later round.
      this.props.splice(this.props.indexOf(pick), 1);
      this.gameController.useProp(this.camp, pick.propId);
      const thing = this.generateNodeProp(pick.propId);
      thing.active = false;
      this.parent!.addChild(thing, ABOVE).setPosition(x, y + PROP_FLIGHT_HEIGHT);
      const land = () => {
        thing.destroy();
        // The flight may outlast the robot when the ring is cleared for another fight.
        if (!this.isValid) return;
        if (this.isEnemyDodge()) this.enemyRobot.react('dodge');
        else this.landHit(damage, pick.propId);
        if (t === picks.length - 1) this.endEntry();
      };
      // One weapon starts each second, the first on the next tick, and all fly alike, so the last
      // pick also lands last.
      this.clock.after(this, t, () => {
        thing.active = true;
        const foe = this.enemyRobot;
        this.jump(thing, { x: foe.x, y: foe.y + 75 }, foe.y + 150, 0.2, land, 1);
      });
    }
  }
}
