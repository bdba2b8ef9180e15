import { cfg } from '@/cfg';
import { randomOne } from '@/zvframework/tools/random';
import { grid_state, seed_stage } from './codes';
import { isGrowing } from './growth';
import type { FarmGrid } from './record';
import type { FarmMoment, FarmSayingRow } from './rows';

/** 谷技术员 knows seedlings by their names, and tools by what they are. */
export const nameOf = (itemId: number): string => cfg.get_farm_seed_db(itemId)?.petName ?? cfg.get_farm_tool_db(itemId)?.name ?? '';

/** Of which he has nothing to say while the land rests, but that. */
const aboutGrowing: readonly FarmMoment[] = ['welcome', 'seed', 'bought', 'orders', 'growing'];

/** Something that 谷技术员 says at such a moment; `name` is what it is about. */
export function sayingFor(moment: FarmMoment, name = ''): Pick<FarmSayingRow, 'says' | 'face'> | undefined {
  const now = !isGrowing() && aboutGrowing.includes(moment) ? 'resting' : moment;
  const saying = randomOne(Object.values(cfg.get_farm_saying_db_map()).filter((one) => one.moment === now));
  return saying && { says: saying.says.replaceAll('%n', name), face: saying.face };
}

/** How somebody on a bed is doing. */
function momentOf({ seedStage, state }: Readonly<FarmGrid>): FarmMoment {
  if (seedStage === seed_stage.withered) return 'withered';
  if (state === grid_state.dry) return 'thirsty';
  if (state === grid_state.pest) return 'eaten';
  return seedStage === seed_stage.mature ? 'ripe' : 'growing';
}
export const sayAbout = (grid: Readonly<FarmGrid>) => sayingFor(momentOf(grid), nameOf(grid.seedId));
