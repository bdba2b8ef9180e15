import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameZintBossResultDialog.prefab';

/** Shows the result of a fight against a boss. He admits defeat only if the board has been won and the damage is the most so far. */
export class vGameZintBossResultDialog extends dialog<typeof prefab, { damage: number; bossId: number }>() {
  override onResourceLoaded(): void {
    const { damage = 0, bossId = 1 } = this.context;
    const row = cfg.get_boss_db(bossId);
    const best = game.mgrBossZint.getHistoryDamageByBossId(bossId);
    const bBeaten = damage >= best && game.mgrStageZint.isStageFinished(row?.stageId ?? 0);
    this.boss.meet({ who: row?.image.split('/')[1] ?? '', says: row?.says[bBeaten ? 1 : 2] ?? '', face: bBeaten ? 'shy' : 'happy' });
    this.labelDamage.string = String(damage);
    this.labelBest.string = damage >= best ? '比哪一回都多！' : `最好的一回：${best}`;
  }
  onTouchButtonOk(): void {
    this.closeDialog(true);
  }
}
