/*
 * Gives the inherited showroom the cars of `GUESSED` and its own lines of speech, draws it through
 * `showRoom`, and walks to the company from the button.
 */
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { GUESSED } from '../publicity/guess';
import { Showroom } from '../publicity/Showroom';

/** The third stage of the launch: the cars are uncovered. */
export class vCarPublicizeStage3 extends Showroom {
  protected readonly cars = GUESSED;
  protected readonly words = ['掀！……漂亮吧？布也是我熨的。', '先看，不急着买。它也还没准备好。', '猜对的站左边，猜错的也站左边，右边是车。'];

  @requireResourceLoaded
  showStage3(): void {
    this.showRoom();
  }
  onTouchButtonGo(): void {
    this.walkToCompany();
  }
}
