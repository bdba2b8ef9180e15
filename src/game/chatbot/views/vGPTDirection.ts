import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vGPTDirection.prefab';

/** A topic on the first page. */
export class vGPTDirection extends view<typeof prefab, { fOnClick?(directionId: number): void }>() {
  private directionId = 0;

  @requireResourceLoaded
  fillData(directionId: number): void {
    const { title, desc, icon } = cfg.get_gpt_question_direction_db(directionId)!;
    this.directionId = directionId;
    this.labelTitle.string = title;
    this.labelDesc.string = desc;
    show(this.spriteIcon, icon);
  }
  onTouchButtonDirection(): void {
    this.context.fOnClick?.(this.directionId);
  }
}
