import { NPCBase } from '@/world/actors/NPCBase';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';

/** The stories of a shadow, one for each of its places, while the task is open. */
interface Memory {
  taskId: number;
  isPlayed(place: number): boolean;
  next(): number;
  played(place: number): void;
}
const ABOVE = 112;
/** Area in which the shadow can be heard. */
const HEARD = { width: 220, height: 180 } as const;

/** The shadow of a heroine who has left: at each place the player can hear a memory of her, once. */
abstract class Shadow extends NPCBase {
  protected abstract readonly memory: Memory;

  override loadBaseData(): void {
    super.loadBaseData();
    this.setContentSize(HEARD.width, HEARD.height);
  }
  override updateInSight(): void {
    if (!this.isResLoaded()) return;
    const { taskId, isPlayed } = this.memory;
    const bThere = game.mgrPlot.isTaskExecuting(taskId) && !isPlayed(this.id) && !game.mgrPerform.isPerforming();
    this.opacity = bThere ? 255 : 0;
    if (!bThere) {
      this.hideInteractiveTitle();
      return;
    }
    const place = { interactiveDisX: this.width / 2, interactiveDisY: this.height / 2, titleOffsetX: 0, titleOffsetY: ABOVE };
    this.showSpecialInteractiveTitle({ label: '交谈', kind: 'talk', place, onClick: () => this.remember() });
  }
  private remember(): void {
    const storyId = this.memory.next();
    if (storyId) game.GameProxy.playStory(storyId, null, null, () => this.memory.played(this.id));
  }
}
class NPCGuDaVuzShadow extends Shadow {
  protected readonly memory: Memory = {
    taskId: 19_026_001,
    isPlayed: (place) => game.mgrCataclysm3.isPlayedShadowStory(place),
    next: () => game.mgrCataclysm3.getNextGuyuyanShadowStoryId(),
    played: (place) => game.mgrCataclysm3.playGuyuyanShadowStoryId(place),
  };
}
class NPCqiaoqiyueShadow extends Shadow {
  protected readonly memory: Memory = {
    taskId: 19_026_261,
    isPlayed: (place) => game.mgrCataclysm3.isPlayedQiyueShadowStory(place),
    next: () => game.mgrCataclysm3.getNextQiyueShadowStoryId(),
    played: (place) => game.mgrCataclysm3.playQiyueShadowStoryId(place),
  };
}
/** Returns the next place at which the player has not heard the shadow yet. */
const nextPlace = (name: string, isPlayed: Memory['isPlayed']) => () => {
  const place = [1, 2, 3].find((id) => !isPlayed(id));
  return place ? MapData.before(game.mgrGame.getNpcPos(name, place)) : undefined;
};
wanderers.NPCGuDaVuzShadow = { where: nextPlace('NPCGuDaVuzShadow', (place) => game.mgrCataclysm3.isPlayedShadowStory(place)) };
wanderers.NPCqiaoqiyueShadow = { where: nextPlace('NPCqiaoqiyueShadow', (place) => game.mgrCataclysm3.isPlayedQiyueShadowStory(place)) };
NPCBase.registerNpcLogicEntity('NPCGuDaVuzShadow', NPCGuDaVuzShadow);
NPCBase.registerNpcLogicEntity('NPCqiaoqiyueShadow', NPCqiaoqiyueShadow);
