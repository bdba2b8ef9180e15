import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vProducerFinishDialog.prefab';

/** Tells of the last evening of a game, before its result. */
export class vProducerFinishDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const info = game.mgrProducer.getInfo();
    if (!info) return;
    const bGain = info.profit >= info.input;
    this.boss.say(bGain ? '变绿了！你看见没有，变绿了！' : '红得挺好看的。……算了，不好看。', bGain ? 'happy' : 'sad');
    const name = cfg.get_producer_game_theme_db(info.themeId)?.name ?? '';
    this.labelDesc.string = `《${name}》的最后一晚。${info.persons.length}个人挤在一块屏幕前，谁也没提下班。`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
