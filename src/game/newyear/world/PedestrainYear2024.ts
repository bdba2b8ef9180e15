import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { ListenAction } from '@/world/behaviour/actions/ListenAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { spawnOn } from '@/world/control/population';
import { game } from '@/zvframework/game';
import type { PedestrainYear2024MapRow } from '../rows';
import { nextCorner, onTheWay } from './nextCorner';

/** A visitor of the New Year street. They answer when the player talks to them. */
export class PedestrainYear2024 extends NPCBase {
  private readonly row: PedestrainYear2024MapRow = cfg.get_pedestrain_year2024_map_db(this.id)!;
  private readonly words = new PassingWords(this, this.row.npcTag);

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.interactiveName = this.row.npcTag;
    this.setContentSize(72, 115);
    const saved = game.mgrGame.getPedestrainInfo(this.id);
    const place: Point = saved ? { x: saved.posX, y: saved.posY } : onTheWay(this.row.pathPoints, this.id);
    Object.assign(this, place);
  }
  protected override get figure(): string {
    return this.row.spineId;
  }
  override get moveSpeed(): number {
    return this.row.moveSpeed;
  }
  override createAITree(): void {
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new ListenAction(this),
      new BTSequence(),
      [
        new CallbackAction(() => this.database!.setData('target', nextCorner(this.row.pathPoints, this))),
        new PathFindingAction(this),
        new CallbackAction(() => this.playIdleAnim()),
        new DelayAction(3, 5),
      ],
    ]);
  }
  override updateLazy(): void {
    game.mgrGame.setPedestrainInfo(this.id, this.x, this.y);
    super.updateLazy();
  }
  override updateInSight(): void {
    super.updateInSight();
    this.words.updateDialogue();
  }
}

/** Visitors come when the street opens, and stay until the world is left. */
spawnOn('MSG_YEAR2024_STREET_OPENS', (world) => {
  if (!world.bGameMode || [...world.dynamicActors.values()].some((actor) => actor instanceof PedestrainYear2024)) return;
  cfg.forDb_pedestrain_year2024_map_db((_id, { id, npcTag }) => void world.addActor(new PedestrainYear2024(npcTag, id, world.node)));
});
