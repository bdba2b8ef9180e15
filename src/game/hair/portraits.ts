import { assets, type Layer } from '@/engine/assets';
import { onceForAll } from '@/engine/platform/onceForAll';
import { game } from '@/zvframework/game';

const ICON = 'face';
/** Upper left corner of a piece of hair in the portrait and in the round icon. */
const ON_HEAD = { portrait: { x: -48, y: 0 }, icon: { x: -71, y: -9 } } as const;

const bareFaces = (): string[] =>
  onceForAll('bare faces', [assets.manifest], () => Object.keys(assets.manifest.pictures).filter((path) => /^portrait\/\w+\/bare\//.test(path)));

/** Draws the player's portraits for stories, chats and lists with this hair; empty for the first style. */
export function paintPortraits(hair: string, role = game.mgrGameRole.figure): void {
  const bare = `portrait/${role}/bare/`;
  const corner = { x: 0, y: 0 };
  for (const path of bareFaces()) {
    if (!path.startsWith(bare)) continue;
    const face = path.slice(bare.length);
    const place = face === ICON ? ON_HEAD.icon : ON_HEAD.portrait;
    const behind = `figures/hair/${hair}_02`;
    const layers: Layer[] = [
      ...(face === ICON ? [{ path: `portrait/${role}/sky`, ...corner }] : []),
      ...(behind in assets.manifest.pictures ? [{ path: behind, ...place }] : []),
      { path, ...corner },
      { path: `figures/hair/${hair}`, ...place },
    ];
    assets.repaint(`portrait/${role}/${face}`, hair, layers);
  }
}
