import { game } from '@/zvframework/game';
import { PersonalInformation } from './PersonalInformation';

/** The brother. He may still grow. */
export class vPersonallnformationDialog extends PersonalInformation {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const [height, weight] = game.mgrGame.isShowedTall() ? ['178cm', '62kg'] : ['165cm', '58kg'];
    this.labelHeight.string = height!;
    this.labelWeight.string = weight!;
  }
}
