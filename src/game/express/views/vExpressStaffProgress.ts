import { Timer } from '@/zvframework/Timer';
import { view } from '@/zvframework/view/view';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import type prefab from './vExpressStaffProgress.prefab';

const DOTS = 4;

/** How far an employee is with a customer. */
export class vExpressStaffProgress extends view<typeof prefab, { npc: ExpressNpcBase }>() {
  private dots = 0;

  override onResourceLoaded(): void {
    const write = () => {
      this.labelService.string = `服务中${'.'.repeat(this.dots++ % DOTS)}`;
    };
    write();
    Timer.callLoop(1, write, this);
  }
  setProgressShow(on: boolean): void {
    this.active = on;
  }
  override update(): void {
    if (!this.isResourceLoaded()) return;
    const { npc } = this.context;
    const part = (npc.getAIData<number>('serviceTimeCur') ?? 1) / (npc.getAIData<number>('serviceTimeAll') ?? 1);
    this.progressBarService.progress = Math.max(0.001, Math.min(1, part));
  }
}
