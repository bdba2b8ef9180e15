import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';

/** Games of the same town under names of their own. */
const EDITIONS = ['Ferravale', '我的Tollmark', '流浪Tollmark模拟'];

interface TitlePicture {
  buttonAge: { node: Node };
  nodeAge12: Node;
  nodeAge18: Node;
  nodeEdition: Node;
  labelEdition: Label;
}

/** Age badge and name, as the channel has them. */
export function showEdition(title: TitlePicture): void {
  const { isShowAgeLevelInfo, ageLevelMin, gameName } = game.mgrSdk.baseChannelInfo;
  title.buttonAge.node.active = Boolean(isShowAgeLevelInfo);
  title.nodeAge18.active = ageLevelMin === '18';
  title.nodeAge12.active = !title.nodeAge18.active;
  title.nodeEdition.active = EDITIONS.includes(gameName);
  title.labelEdition.string = gameName;
}
