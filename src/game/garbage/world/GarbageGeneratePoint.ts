import { cfg } from '@/cfg';
import { COP_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import { picture, skin } from '@/kit/build';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { Lying } from '@/world/actors/Lying';
import { isAfterSomething } from '@/world/busy';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { thingOnGround } from '@/world/items/thingOnGround';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { E_PLAYER_STATE, GARBAGE_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { hasJustArrived, isExpectedAt, isOnErrand, meet } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { Garbage } from '../mgrGarbage';
import { isUnseen } from '../surprises';

const SIZE = 34;
const SHADOW = 11;
const TWINKLE = { x: 15, y: 30 } as const;
/** Empty space below the thing in its picture. */
const LIES = 3;
/** Litter lies at an angle. `SLANT`: degrees to either side, at most. `TURN`: degrees from one thing to the next. */
const [SLANT, TURN] = [14, 11];
/** Fodder for pigs. It isn't picked up like litter: the pig farm has its own way of gathering it. */
const fodder: readonly number[] = [GARBAGE_TYPE.pigGrass, GARBAGE_TYPE.pigHeiSongLu];
const REASONS = [ITEM_REASON_DB_ID.garbageOwed, ITEM_REASON_DB_ID.garbageFresh, ITEM_REASON_DB_ID.garbageOther] as const;
/** Change of health and fullness when the player picks something up. */
const EFFORT = { health: -2, full: -3 };
/** Whether picking up this find costs neither health nor fullness. */
const isEasy = ({ type }: Garbage): boolean => type === GARBAGE_TYPE.redBagYear2024;
/** Map units within which the player is told what lies there. */
const NEAR = 140;
/** Map units within which an arriving player picks it up without a tap. */
const AT_FEET = 50;
/** Destinations of steps that ask for litter. */
const WAYS = ['litter', 'cardboard'] as const;

/** A thing on the ground that the player can pick up. */
class GarbageGeneratePoint extends Lying {
  protected get info() {
    return game.mgrGarbage.getGarbageInfo(this.id);
  }
  private get item() {
    return cfg.get_item_template_db(this.info?.itemId ?? 0);
  }

  protected get size(): number {
    return SIZE;
  }
  override loadRes(): void {
    const { item } = this;
    if (!item) return;
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    node.addChild(skin('shadow', SIZE, SHADOW).setPosition(0, LIES));
    node.addChild(thingOnGround(item.id)).angle = ((this.id * TURN) % (2 * SLANT)) - SLANT;
    // The twinkle tells a passing player that they can take it.
    if (!fodder.includes(this.info!.type)) node.addChild(picture('2d/effect/twinkle')).setPosition(TWINKLE.x, TWINKLE.y);
    this.setResNode(node, false);
  }

  override updateLazy(): void {
    if (this.info && this.item) super.updateLazy();
    else GameController.ins?.removeActor(this);
  }
  override updateInSight(): void {
    const { info, item } = this;
    if (!info || !item || fodder.includes(info.type)) return;
    const worth = game.mgrGarbage.worthOf(info);
    this.offer([info.amount > 1 ? `${item.name}×${info.amount}` : item.name, worth && `${formatNumToStr(worth)}块`].filter(Boolean).join(' '));
    const { role } = GameController.ins ?? {};
    const way = role && hasJustArrived() && pDistance(this, role) < AT_FEET && WAYS.find(isExpectedAt);
    if (way) {
      // A step has led the player to this litter, so it is picked up without a tap.
      meet(way);
      this.stoop();
      return;
    }
    // In the evening the player looks for a bed or for company, so only the cost of picking up is told, once.
    const bEvening = game.mgrGameTimer.getHour() >= game.mgrDay.BEDTIME && game.mgrGarbage.isKnown();
    if (role && pDistance(this, role) < NEAR && !bEvening && !isAfterSomething()) this.tellWorth(info);
  }
  /** Tells the player what lies there and what it is worth, and the first time also what picking it up costs. */
  private tellWorth(info: Garbage): void {
    // Nothing is told about red packets, nor while the player walks past on an errand.
    if (isEasy(info) || (isOnErrand() && GameController.ins?.role?.isWalking)) return;
    const worth = game.mgrGarbage.tellWorth(info, `捡一次费点力：饱腹${EFFORT.full}，健康${EFFORT.health}`);
    if (worth) game.mgrTip.tellInPassing(worth);
  }

  protected override stoop(): void {
    if (this.info) this.tellWorth(this.info);
    super.stoop();
  }
  protected pickUp(): void {
    const { info } = this;
    if (!info) return;
    const { itemId, amount } = info;
    tellFestivals({ workId: WORK.garbage });
    if (!isUnseen(itemId)) GameController.ins?.addItemTip(itemId, amount);
    if (game.mgrGarbage.take(info, REASONS)) {
      MsgHandler.sendMsg('MSG_TAKE_GARBAGE', info);
      if (game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kview_ads_mode) > 0) game.mgrDirector.openDialog('vGarbageGotItemDialog', { itemId, amount });
    }
    game.mgrTask.commitData('MSG_TAKE_GARBAGE', 1);
    game.mgrTask.commitData('MSG_TAKE_APPOINT_GARBAGE', amount, String(itemId));
    game.mgrAd.triggerAdEvent('int_TakeGarbage');
    if (!isEasy(info)) {
      game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, EFFORT.full);
      game.mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, EFFORT.health);
    }
    GameController.ins?.removeActor(this);
  }
}

const put = (world: GameController, uuid: number) => world.addActor(new GarbageGeneratePoint(`garbage_${uuid}`, uuid, world.node));
populate('game', (world) => {
  for (const { uuid } of Object.values(game.mgrGarbage.garbages)) put(world, uuid);
});
spawnOn('MSG_NEW_GARBAGE', put);
