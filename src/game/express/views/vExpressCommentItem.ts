import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { view } from '@/zvframework/view/view';
import type { CustomerComment } from '../station/record';
import type prefab from './vExpressCommentItem.prefab';

const moods = { good: { icon: 'smiling-face-with-smiling-eyes' }, bad: { icon: 'pouting-face' } } as const;

/** A customer's review of the station. */
export class vExpressCommentItem extends view<typeof prefab, { fOnClick?: (comment: CustomerComment) => void }>() {
  private comment!: CustomerComment;

  fillData(comment: CustomerComment): void {
    this.comment = comment;
    this.waitLoadingFinished(() => {
      this.labelComment.string = cfg.get_express_comment_db(comment.label)?.text ?? '';
      this.spriteHead.loadSpriteFrameAdaptDouble(cfg.get_express_npc_db(comment.npcId)!.headIcon);
      this.spriteBg.type = 'sliced';
      show(this.spriteMood, `icon/${moods[comment.bGood ? 'good' : 'bad'].icon}`);
    });
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.comment);
  }
}
