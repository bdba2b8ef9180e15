/*
 * Plays the shared vanishing scene with the figure 'NPCGuDaVuz'.
 */
import { Vanishing } from '../scenes/vanishing';

export class vLoveGuyuyanDisappearDialog extends Vanishing {
  protected readonly figure = 'NPCGuDaVuz';
}
