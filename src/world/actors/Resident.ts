import type { Point } from '@/engine/geometry';
import { DailyScene } from '@/world/actors/DailyScene';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';

/** How near he looks at the player. */
const SEES = 160;
const stands: ReadonlySet<string> = new Set(['idle', 'umbrella']);

/** A person with a place in the town, which he leaves at his hours. */
export class Resident extends NPCBase {
  private readonly words = new PassingWords(this);
  protected scene!: DailyScene;
  /** Where the map has him. */
  protected home!: Point;

  override loadBaseData(): void {
    super.loadBaseData();
    this.home = MapData.npcDatas[MapData.mapId]?.[this.name]?.[this.id] ?? { ...this.position };
    this.scene = new DailyScene(this, this.home, () => !this.isHired());
  }
  /** Whether somebody needs him elsewhere all day. */
  protected isHired(): boolean {
    return false;
  }
  override createAITree(): void {
    this.root = new BTPrioritySelector();
    this.root.setTree(this.scene.branch);
  }
  override updateInSight(): void {
    super.updateInSight();
    if (this.scene.isOn || this.acting) return;
    // An umbrella is open as long as it rains.
    if (stands.has(this.resNode?.spine?.getCurAnimation() ?? '')) this.playIdleAnim();
    this.words.updateDialogue();
    const role = GameController.ins?.role;
    this.notice(role && Math.abs(role.x - this.x) < SEES && Math.abs(role.y - this.y) < SEES ? role : undefined);
  }
  /** The player is near, or nobody. */
  protected notice(visitor: Point | undefined): void {
    if (visitor) this.forward(visitor.x - this.x);
  }
}
