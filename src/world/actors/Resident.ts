import type { Point } from '@/engine/geometry';
import { DailyScene } from '@/world/actors/DailyScene';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';

/** Map units within which the person looks at the player. */
const SEES = 160;
const stands: ReadonlySet<string> = new Set(['idle', 'umbrella']);

/** A person with a place in the town, who leaves it at certain hours. */
export class Resident extends NPCBase {
  private readonly words = new PassingWords(this);
  protected scene!: DailyScene;
  /** The person's place on the map. */
  protected home!: Point;

  override loadBaseData(): void {
    super.loadBaseData();
    this.home = MapData.npcDatas[MapData.mapId]?.[this.name]?.[this.id] ?? { ...this.position };
    this.scene = new DailyScene(this, this.home, () => !this.isHired());
  }
  /** Whether the person works elsewhere all day. */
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
    // Opens or closes the umbrella with the rain.
    if (stands.has(this.resNode?.spine?.getCurAnimation() ?? '')) this.playIdleAnim();
    this.words.updateDialogue();
    const role = GameController.ins?.role;
    this.notice(role && Math.abs(role.x - this.x) < SEES && Math.abs(role.y - this.y) < SEES ? role : undefined);
  }
  /** Called with the player if near, else with undefined. */
  protected notice(visitor: Point | undefined): void {
    if (visitor) this.forward(visitor.x - this.x);
  }
}
