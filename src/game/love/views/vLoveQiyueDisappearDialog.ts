import { Vanishing } from '../scenes/vanishing';

export class vLoveQiyueDisappearDialog extends Vanishing {
  protected readonly figure = 'NPCqiaoqiyue';
}
