import { cfg } from '@/cfg';
import { randomOne } from '@/zvframework/tools/random';
import { grid_state, seed_stage } from './codes';
import { isGrowing } from './growth';
import type { FarmGrid } from './record';
import type { FarmMoment, FarmSayingRow } from './rows';

/** The name that 谷技术员 uses: his own for a plant, the plain one for a tool. */
export const nameOf = (itemId: number): string => cfg.get_farm_seed_db(itemId)?.petName ?? cfg.get_farm_tool_db(itemId)?.name ?? '';

/** Occasions on which he only says that the fields rest, after the flood. */
const aboutGrowing: readonly FarmMoment[] = ['welcome', 'seed', 'bought', 'orders', 'growing'];

/** Returns a random line of 谷技术员 for an occasion. `name`: the plant or tool it is about. */
export function sayingFor(moment: FarmMoment, name = ''): Pick<FarmSayingRow, 'says' | 'face'> | undefined {
  const now = !isGrowing() && aboutGrowing.includes(moment) ? 'resting' : moment;
  const saying = randomOne(Object.values(cfg.get_farm_saying_db_map()).filter((one) => one.moment === now));
  return saying && { says: saying.says.replaceAll('%n', name), face: saying.face };
}

/** The occasion that fits the state of a plant. */
function momentOf({ seedStage, state }: Readonly<FarmGrid>): FarmMoment {
  if (seedStage === seed_stage.withered) return 'withered';
  if (state === grid_state.dry) return 'thirsty';
  if (state === grid_state.pest) return 'eaten';
  return seedStage === seed_stage.mature ? 'ripe' : 'growing';
}
export const sayAbout = (grid: Readonly<FarmGrid>) => sayingFor(momentOf(grid), nameOf(grid.seedId));
