import { seaCreatures } from '#content/goods/seaCreatures';
import type { CreatureLook } from '@/game/seaside/CreatureLook';
import type { vGoSeaCreatureDetailDialog } from '@/game/seaside/views/vGoSeaCreatureDetailDialog';
import type { Play } from '@/headless';

const worth = new Map(seaCreatures.map(({ id, sellPrice }) => [id, sellPrice]));
const nearby = () => Reflect.get(globalThis, 'vGoSeaCreatureDetailDialog') as vGoSeaCreatureDetailDialog | undefined;

/** A player who collects the creatures that the sea has left. */
export interface Beachcomber {
  /** Seconds to think before each step and each touch. */
  thinks: number;
  /** Whether the player knows which creatures are worth a longer way, which have to be left alone for two seconds, and when to hide. */
  bClever: boolean;
}

async function handle(play: Play, { thinks, bClever }: Beachcomber): Promise<void> {
  const dialog = nearby()!;
  const { nodeMoveArea, nodePoint } = dialog;
  const look = Reflect.get(dialog, 'look') as CreatureLook | undefined;
  await play.live({ seconds: bClever ? thinks : 2 * thinks });
  if (nearby() !== dialog || !look) return;
  if (look.row.catchType === 'move') await play.tap(nodeMoveArea.toWorld({ x: look.x, y: look.y + 40 }));
  else {
    await play.until('the right moment, or nearly', () => Math.abs(nodePoint.angle) < (bClever ? 15 : 30), 5);
    await play.tap('vGoSeaCreatureDetailDialog/buttonCatch');
  }
}

/** Plays a low tide, and returns the 元 that its creatures are worth. */
export async function combBeach(play: Play, who: Beachcomber): Promise<number> {
  const { mgrGoSea, mgrBag } = play.game;
  mgrGoSea.tryGoSea();
  await play.live({ seconds: 1 });
  play.closeAll();
  const { role } = play.world;
  while (mgrGoSea.isStartedGoSea()) {
    if (nearby()) await handle(play, who);
    else if (who.bClever && mgrGoSea.bWaitingBigLang && mgrGoSea.restBigLangTime < 2) {
      role!.parts.beach.playGoSeaHideAnim(() => {});
      await play.live({ seconds: 1 });
    } else if (mgrGoSea.getCurCatchCreatureUID()) {
      const uid = mgrGoSea.getCurCatchCreatureUID();
      role!.parts.beach.playCatchCreatureAnim(() => mgrGoSea.tryCatch(uid));
      await play.live({ seconds: 0.7 + who.thinks });
    } else {
      const cost = ({ seaCreature: at, creatureId }: { seaCreature: { x: number; y: number } | null; creatureId: number }) =>
        Math.hypot(at!.x - role!.x, at!.y - role!.y) + (who.bClever ? 250 - 30 * Math.min(10, worth.get(creatureId)!) : 0);
      const there = Object.values(mgrGoSea.curGoSeaCreatures).filter(({ seaCreature }) => seaCreature && seaCreature.opacity > 0);
      const next = there.sort((a, b) => cost(a) - cost(b))[0]?.seaCreature;
      if (next) role!.move2Pos({ x: next.x, y: next.y });
      await play.live({ seconds: 0.3 });
    }
  }
  return seaCreatures.reduce((sum, { id, sellPrice }) => sum + sellPrice * mgrBag.getItemAmount(id), 0);
}
