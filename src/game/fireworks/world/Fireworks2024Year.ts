import { cfg } from '@/cfg';
import { ANIM_NODE_DB_ID } from '@/cfgIds';
import { ASSET } from '@/engine/assets';
import { ACTOR_TYPE, Actor } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { GameController } from '@/world/control/GameController';
import { spawnOn } from '@/world/control/population';
import { thingOnGround } from '@/world/items/thingOnGround';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';

/** The content of `MSG_YEAR2024_FIREWORKS_CREATE`. */
export interface Launched {
  itemId: number;
  x: number;
  y: number;
  offsetX: number;
  bEmitByRole: boolean;
  bFromOtherPlayer?: boolean;
}

/** Seconds that a long frame counts at most, so that no trail is left out. */
const LONGEST_STEP = 0.032;
const SECRET = 3;
/** The gift box of a secret order: seconds that it falls, and map units below the launch where it lands. */
const BOX = { life: 0.6, below: 20 } as const;

/** A firework that has been lit: sends its trails and its burst to the sky, then removes itself. */
export class Fireworks2024Year extends Actor {
  /** Whether the firework was thrown. Only a thrown one is seen on the ground, and not one in the rack. */
  bEmitByRole = false;
  bFromOtherPlayer = false;
  /** Map units to the side of the launch at which the firework bursts. */
  offsetX = 0;
  bPlayedEff = false;
  playTuoweiCount = 0;
  passedTime = 0;
  readonly baseConfig = cfg.get_year2024_fireworks_db(this.id);

  override loadBaseData(): void {
    this.type = ACTOR_TYPE.DYNAMIC;
    // Updated out of sight as well, because it burns for only some seconds.
    this.bBanQuadTree = true;
    this.setAnchorPoint(0.5, 0);
    if (this.baseConfig) game.mgrDirector.preloadRes(this.baseConfig.animName, ASSET.clip, () => {});
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    if (this.bEmitByRole) node.addChild(thingOnGround(this.id));
    this.setResNode(node);
  }

  override update(dt: number): void {
    const { baseConfig: row, x, y, offsetX, id: itemId } = this;
    this.passedTime += Math.max(0, Math.min(LONGEST_STEP, dt));
    if (!row || this.passedTime >= row.destroyTime) {
      GameController.ins?.removeActor(this);
      return;
    }
    const { emitTime, effTime, animName, effDurTime, offsetY, type } = row;
    const trail = emitTime[this.playTuoweiCount];
    if (trail && this.passedTime >= trail[0]) {
      this.playTuoweiCount++;
      const anim = ANIM_NODE_DB_ID.kQuor_tuowei_02;
      MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_PLAY_TUOWEI', { itemId, x, y, toX: x + offsetX, toY: y + offsetY, anim, life: trail[1] - trail[0] });
    }
    if (this.bPlayedEff || this.passedTime < effTime) return;
    this.bPlayedEff = true;
    const { bFromOtherPlayer } = this;
    MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_PLAY_EFF', {
      itemId,
      x: x + offsetX,
      y: y + offsetY,
      anim: animName,
      life: effDurTime,
      bFromOtherPlayer,
    });
    if (type === SECRET)
      MsgHandler.sendMsg('MSG_YEAR2024_FIREWORKS_EGG_EFF', { itemId, x, y: y + offsetY, toX: x, toY: y - BOX.below, life: BOX.life });
  }
}

spawnOn('MSG_YEAR2024_FIREWORKS_CREATE', (world, { itemId, x, y, offsetX, bEmitByRole, bFromOtherPlayer = false }) => {
  const firework = new Fireworks2024Year('Fireworks2024Year', itemId, world.node);
  Object.assign(firework, { x, y, offsetX, bEmitByRole: Boolean(bEmitByRole), bFromOtherPlayer });
  world.addActor(firework);
  if (bFromOtherPlayer) return;
  game.mgrNewYear2024.tickleCloud();
  world.after(1, () => game.mgrSound.play(SOUND.firework));
  if (firework.baseConfig?.type === SECRET) game.mgrNewYear2024.recordFireworksEggBigRewardCount();
});
