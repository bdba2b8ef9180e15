import type { Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import { Encounters } from '../scenes/encounters';

/** 婷儿 brings flowers to fourteen neighbours, and listens to them. */
export class vLoveMemoryTinger1Dialog extends Encounters {
  protected readonly her = 'nodeTinger';
  protected readonly figure = 'NPCTingErFlower';
  protected readonly people = [
    ['NPCHotel', 19025820],
    ['NPCGongtou', 19025840],
    ['GrannyZhang', 19025830],
    ['ThirdFloor', 19025870],
    ['NPCBrickWorker3', 19025950],
    ['NPCBaozi', 19025940],
    ['NPCBaomihua', 19025880],
    ['NPCBeggar', 19025910],
    ['NPCYiSheng', 19025890],
    ['NPCGodizhulaotou', 19025850],
    ['Masseur', 19025860],
    ['NPCBadmintonBoy', 19025900],
    ['Toilet', 19025930],
    ['NPCRecycle', 19025960],
  ] as const;
  readonly totalNpcNum = this.people.length;
  /** Indices of the neighbours who have their flower. */
  readonly finishedNpcIds: number[] = [];

  protected override buildUi(): void {
    super.buildUi();
    this.updateTask();
  }
  private updateTask(): void {
    this.labelTaskDesc.string = `给居民们送花（${this.finishedNpcIds.length}/${this.totalNpcNum}）`;
  }
  protected *afterChat(index: number): Script {
    if (!this.finishedNpcIds.includes(index)) this.finishedNpcIds.push(index);
    this.updateTask();
    if (this.finishedNpcIds.length < this.totalNpcNum) return;
    yield this.narrate(16);
    this.closeDialog(true);
    game.mgrStory.playStory(19025810);
  }
}
