import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { Turns } from '@/zvframework/tools/random';
import type { LightEventTentRow } from './rows';

/** Returns all rows of a type whose condition holds. */
const tentRows = (type: LightEventTentRow['type']): LightEventTentRow[] =>
  Object.values(cfg.get_light_event_tent_db_map()).filter(
    (row) => row.type === type && Condition.holds(row.condition, `light_event_tent_db ${row.id}`),
  );
const turns = new Turns<LightEventTentRow>();
/** Draws a row that none of the last few nights had. */
export const drawTentRow = (type: LightEventTentRow['type']): LightEventTentRow | undefined => turns.draw(tentRows(type));
/** Changes of mood, fullness and health for each night that the player may have in the camp. */
export const getTentNights = (): readonly (readonly number[])[] => tentRows(1).map(({ stateChange = [] }) => game.mgrGameVip.rested(stateChange));
