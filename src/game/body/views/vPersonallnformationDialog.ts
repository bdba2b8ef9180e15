import { game } from '@/zvframework/game';
import { PersonalInformation } from './PersonalInformation';

/** The son's page. His height and weight can change. */
export class vPersonallnformationDialog extends PersonalInformation {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelHeight.string = `${game.mgrGame.getHeight()}cm`;
    this.labelWeight.string = game.mgrGame.isShowedTall() ? '62kg' : '58kg';
  }
}
