import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { craftsFor } from '../likes';
import type { HirePlan } from '../mgrProducer';
import { mindBudget } from '../mindBudget';
import type { ProducerChangeHire } from '../steppers';
import type prefab from './vProducerFlowHireInitial.prefab';

interface Context {
  fOnRefresh?(): void;
  fOnClickSure?(plan: HirePlan): void;
}

/** Chooses the team for the game. */
export class vProducerFlowHireInitial extends view<typeof prefab, Context>() {
  private readonly counts = new Map<number, number>();
  private rows: ProducerChangeHire[] = [];
  private mind: (price: number) => void = () => {};

  override onResourceLoaded(): void {
    const { person1, person2, person3, person4, person5, person6, person7, person8, person9 } = this;
    this.rows = [person1, person2, person3, person4, person5, person6, person7, person8, person9];
    this.labelBudget.string = `这种游戏最靠：${craftsFor(game.mgrProducer.getInfo()?.typeId ?? 0)}`;
    this.labelAllMax.string = `/${game.mgrProducer.config.recruitMaxNum}`;
    for (const [i, row] of this.rows.entries()) {
      this.counts.set(i + 1, 0);
      row.tryStart(
        i + 1,
        () => this.change(i + 1, -1),
        () => this.change(i + 1, 1),
      );
    }
    this.labelAll.string = '0';
    this.mind = mindBudget(this.keeper);
  }
  private get total(): number {
    return [...this.counts.values()].reduce((sum, count) => sum + count, 0);
  }
  getAllPrice(): number {
    return [...this.counts].reduce((sum, [id, count]) => sum + count * cfg.get_producer_person_db(id)!.price, 0);
  }
  private change(personId: number, by: 1 | -1): void {
    const count = this.counts.get(personId)!;
    if (by > 0 && this.total >= game.mgrProducer.config.recruitMaxNum) {
      game.mgrTip.showMsgTip('不能超过招聘人数');
      return;
    }
    if (count + by < 0) return;
    this.counts.set(personId, count + by);
    if (by > 0) this.keeper.say(cfg.get_producer_person_db(personId)!.desc, 'happy');
    for (const [i, row] of this.rows.entries()) row.fillData(this.counts.get(i + 1)!);
    this.labelAll.string = String(this.total);
    this.mind(this.getAllPrice());
    this.context.fOnRefresh?.();
  }
  onTouchButtonSure(): void {
    this.context.fOnClickSure?.([...this.counts]);
  }
}
