import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { game } from '@/zvframework/game';

/** Logos for the names that hosts give the game. */
const LOGOS = {
  Ferravale: 'spriteLogo_frv',
  我的Tollmark: 'spriteLogo_wdtmk',
  流浪Tollmark模拟: 'spriteLogo_lltmkmn',
} as const;
const USUAL = 'spriteLogo_tmk';
type Logo = typeof USUAL | (typeof LOGOS)[keyof typeof LOGOS];

interface TitlePicture extends Record<Logo, Node> {
  buttonAge: { node: Node };
  nodeAge16: Node;
  nodeAge18: Node;
}

/** Shows the age rating and the name that the channel has for the game. */
export function showEdition(title: TitlePicture): void {
  const { isShowAgeLevelInfo, ageLevelMin, gameName } = game.mgrSdk.baseChannelInfo;
  title.buttonAge.node.active = Boolean(isShowAgeLevelInfo);
  title.nodeAge18.active = ageLevelMin === '18';
  title.nodeAge16.active = !title.nodeAge18.active;
  title.nodeAge16.getComponent(Sprite)!.loadSpriteFrame(`2d/ui/kit/age${ageLevelMin === '16' ? 16 : 12}`);
  const mine = Object.hasOwn(LOGOS, gameName) ? LOGOS[gameName as keyof typeof LOGOS] : USUAL;
  for (const logo of [USUAL, ...Object.values(LOGOS)] as const) title[logo].active = logo === mine;
}
