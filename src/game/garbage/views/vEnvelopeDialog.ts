import { cfg } from '@/cfg';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vEnvelopeDialog.prefab';

/** Shows one of the lost letters, drawn at random, and what the player thinks of it. */
export class vEnvelopeDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { to, content, from, thinks } = randomOne(Object.values(cfg.get_found_letter_db_map()))!;
    this.labelTo.string = `${to}：`;
    this.labelContent.string = content;
    this.labelFrom.string = `——${from}`;
    this.keeper.say(thinks);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
