/*
 * Lists the ids of all small animations and plays the chosen one. A choice sets the title, hands
 * the animation from the pool to the stage and starts it.
 */
import { cfg } from '@/cfg';
import type { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';
import { scene } from '@/zvframework/view/view';
import { ChoiceList } from '../ChoiceList';
import { Stage } from '../Stage';
import type prefab from './TestAnimNode.prefab';

/** Shows all small animations, one at a time. */
export class TestAnimNode extends scene<typeof prefab>() {
  private stage!: Stage<AnimNode>;

  override onResourceLoaded(): void {
    this.stage = new Stage(this.nodeStage);
    new ChoiceList(this.layoutList, Object.keys(cfg.get_anim_node_db_map()), { textOf: (id) => id, choose: (id) => this.onSelectAnimId(id) });
  }

  onSelectAnimId(id: string): void {
    this.labelTitle.string = id;
    this.stage.show(game.mgrPool.get('animNode', id));
    // Registered before `play`, so that events at the very start are logged too.
    this.stage.shown?.registerEventCallback((event) => console.log('onAnimEvent', event));
    this.stage.shown?.play();
  }
}
