import { DailyScene } from '@/world/actors/DailyScene';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';

/** Map units per second. */
const STROLL = 30;

/** A person who stays visible in every scene, also in those in which they don't act. Other people are hidden then. */
class StoryActor extends NPCBase {
  private readonly words = new PassingWords(this);
  private scene!: DailyScene;

  override loadBaseData(): void {
    super.loadBaseData();
    this.scene = new DailyScene(this, { ...this.position });
  }
  override createAITree(): void {
    this.root = new BTPrioritySelector();
    this.root.setTree(this.scene.branch);
  }
  override get moveSpeed(): number {
    return this.acting?.moveSpeed || STROLL;
  }
  override updateInSight(): void {
    if (!this.isResLoaded()) return;
    this.showGenerallInteractiveTitle();
    if (!this.scene.isOn) this.words.updateDialogue();
  }
}

for (const name of ['NPChunsha', 'NPCYear2024Actor']) NPCBase.registerNpcLogicEntity(name, StoryActor);
