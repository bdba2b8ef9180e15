import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { tellDays } from '../tellDays';
import type prefab from './vCloudStorageUploadDialog.prefab';

/** Uploads the save to the copy that the host keeps. */
export class vCloudStorageUploadDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const [first, second] = game.mgrRecord.getRecordDays(game.mgrRecord.getAllRecord());
    this.labelDay1.string = tellDays(first);
    this.labelDay2.string = tellDays(second);
  }

  onTouchButtonUpload(): void {
    game.mgrRecord.manualUpload();
  }
}
