/*
 * Makes four figures share one exercise and change it when a decoration changes or the park
 * becomes clean. Messages lead to `follow`, which stores the new pose after a short delay and
 * plays it as the idle animation.
 */
import { cfg } from '@/cfg';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Seconds before the people change to a new exercise. */
const REACTION_TIME = 0.5;
/** Animation while there is no decoration to imitate. */
const AT_A_LOSS = 'idle02';
const CLAPS = 'guzhang';
const LEADER = 'ParkLeader';
const NOTHING_LEFT = '那……自由活动。';
const CLEAN = '扫干净了！给他鼓掌！';

/** A person who exercises in the park all day long. The latest decoration decides the exercise. */
class ParkExerciser extends NPCBase {
  private readonly words = new PassingWords(this);
  private pose = AT_A_LOSS;

  override loadBaseData(): void {
    super.loadBaseData();
    // Nothing here tells which decoration is the latest, so a freshly loaded figure takes the
    // first place that is not empty.
    const standing = Object.values(game.mgrParkDecoration.getGridItemIds()).find((itemId) => itemId);
    this.pose = poseOf(standing ?? 0);
    MsgHandler.registerListeners(this, {
      // A place that was cleared sends item 0, which has no row here, so the figures fall back to
      // `idle02` and the leader says `NOTHING_LEFT`.
      MSG_PARK_GRID_DEC_CHANGE: ({ decId }) => this.follow(poseOf(decId), cfg.get_park_decoration_item_db(decId)?.says ?? NOTHING_LEFT),
      MSG_PARK_IS_CLEAN: () => this.follow(CLAPS, CLEAN),
    });
  }
  private follow(pose: string, says: string): void {
    GameController.ins?.after(REACTION_TIME, () => {
      this.pose = pose;
      this.playIdleAnim();
      // All four figures run this, but only the leader speaks, or the same line would appear four
      // times.
      if (this.name === LEADER) this.playBubble(says, 'normal', { bUpdate: true });
    });
  }
  override playIdleAnim(): void {
    // Playing the stored pose here keeps the exercise going whenever the idle animation is asked
    // for again.
    this.resNode?.spine?.play(this.pose);
  }
  override updateInSight(): void {
    super.updateInSight();
    this.words.updateDialogue();
  }
}
const poseOf = (itemId: number): string => cfg.get_park_decoration_item_db(itemId)?.pose ?? AT_A_LOSS;

for (const name of [LEADER, 'ParkAunt', 'ParkUncle', 'ParkGrandson']) NPCBase.registerNpcLogicEntity(name, ParkExerciser);
