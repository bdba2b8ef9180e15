import { game } from '@/zvframework/game';
import { PersonalInformation } from './PersonalInformation';

/** The brother. He may still grow. */
export class vPersonallnformationDialog extends PersonalInformation {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelHeight.string = `${game.mgrGame.getHeight()}cm`;
    this.labelWeight.string = game.mgrGame.isShowedTall() ? '62kg' : '58kg';
  }
}
