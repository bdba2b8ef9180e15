/*
 * Fills the notice with the impostor's waving figure, a random farewell and the fine for one who
 * was not caught. The amount comes straight from the config and is just displayed: nothing here
 * charges it, and the button merely closes the dialog.
 */
import { cfg } from '@/cfg';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { SpecialNpcType } from '../post/special_npc_type';
import type prefab from './vSecurityPostNoticeDialog.prefab';

const farewells = ['“对了，我不是%n。再见！”', '“%n？谁是%n？谢谢啊！”', '“你帽子挺好看的，就是挡眼睛。”', '“替我跟真的%n问个好！”'] as const;

export interface Escape {
  npcId: string;
  spineId: string;
  bUndercover: boolean;
  specialType: SpecialNpcType;
}

/** The notice that an impostor has got past the guard. */
export class vSecurityPostNoticeDialog extends dialog<typeof prefab, Escape>() {
  override onResourceLoaded(): void {
    const { npcId, spineId } = this.context;
    this.figureEscaped.show(spineId, 'wave');
    // The second farewell holds %n twice, hence replaceAll. An NPC without a row is called 我.
    this.labelSays.string = randomOne(farewells)!.replaceAll('%n', cfg.get_security_post_npc_db(npcId)?.name ?? '我');
    this.labelFine.string = `今日罚款 +${formatNumToStr(cfg.get_security_post_base_config_db(1)!.notCapturedFine)}`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
