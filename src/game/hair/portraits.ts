import { cfg } from '@/cfg';
import { assets, type Layer } from '@/engine/assets';
import { onceForAll } from '@/engine/platform/onceForAll';
import { game } from '@/zvframework/game';

const ICON = 'face';
/** Upper left corner of a piece of hair in the portraits, and in the round icon. */
const ON_HEAD = { portrait: { x: -48, y: 0 }, icon: { x: -71, y: -9 } } as const;
/** The same in the round icon for the first day's hair, which is part of the figure and drawn on a larger sheet. */
const OWN_HAIR = { x: -136, y: -74 } as const;

const bareFaces = (): string[] =>
  onceForAll('bare faces', [assets.manifest], () => Object.keys(assets.manifest.pictures).filter((path) => /^portrait\/\w+\/bare\//.test(path)));

/** Paints this hair onto all portraits of the player, and these clothes onto the round icon. `bBorn`: the hair of the first day. */
export function paintPortraits(hair: string, bBorn: boolean, clothId: number, role = game.mgrGameRole.figure): void {
  const clothes = cfg.get_role_cloth_db(clothId)?.skinName ?? '';
  const dressed = `portrait/${role}/in/${clothes}`;
  const bare = `portrait/${role}/bare/`;
  const corner = { x: 0, y: 0 };
  for (const path of bareFaces()) {
    if (!path.startsWith(bare)) continue;
    const face = path.slice(bare.length);
    const body = hair && face === ICON && dressed in assets.manifest.pictures ? dressed : path;
    const [behind, front, place] = bBorn
      ? [`people/near/${role}-normal/hairBack`, `people/near/${role}-normal/hair`, OWN_HAIR]
      : [`figures/hair/${hair}_02`, `figures/hair/${hair}`, face === ICON ? ON_HEAD.icon : ON_HEAD.portrait];
    const layers: Layer[] = [
      ...(face === ICON ? [{ path: `portrait/${role}/sky`, ...corner }] : []),
      ...(behind in assets.manifest.pictures ? [{ path: behind, ...place }] : []),
      { path: body, ...corner },
      { path: front, ...place },
    ];
    assets.repaint(`portrait/${role}/${face}`, body !== path ? `${hair}+${clothes}` : bBorn ? '' : hair, layers);
  }
}
