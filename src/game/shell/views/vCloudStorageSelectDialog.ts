import { game } from '@/zvframework/game';
import type { GameRecord } from '@/zvframework/record/recordLayouts';
import { dialog } from '@/zvframework/view/view';
import { tellDays } from '../tellDays';
import type prefab from './vCloudStorageSelectDialog.prefab';

export interface CloudChoice {
  cloud: GameRecord;
  local: GameRecord;
  fCloud(): void;
  fLocal(): void;
}

/** Lets the player choose between the save here and the one in the cloud. It can't be closed without a choice. */
export class vCloudStorageSelectDialog extends dialog<typeof prefab, CloudChoice>() {
  override onResourceLoaded(): void {
    const { cloud, local } = this.context;
    const [cloud1, cloud2] = game.mgrRecord.getRecordDays(cloud);
    const [local1, local2] = game.mgrRecord.getRecordDays(local);
    this.labelDayCloud1.string = tellDays(cloud1);
    this.labelDayCloud2.string = tellDays(cloud2);
    this.labelDayLocal1.string = tellDays(local1);
    this.labelDayLocal2.string = tellDays(local2);
  }

  onTouchButtonCloud(): void {
    this.ask('选择云存档', '*选择【云存档】后, 【本地存档】将被覆盖, 不能找回, 请谨慎选择!!!', () => this.context.fCloud());
  }
  onTouchButtonLocal(): void {
    this.ask('选择本地存档', '*选择【本地存档】后, 【云存档】将被覆盖, 不能找回, 请谨慎选择!!!', () => this.context.fLocal());
  }
  private ask(title: string, warning: string, take: () => void): void {
    if (this.bClosing) return;
    game.mgrTip.alertLoss(title, warning, '再想想', '确定', () => {
      this.closeDialog(true);
      take();
    });
  }
}
