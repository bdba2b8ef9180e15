import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { isRanchAfterCata } from './herd';
import { type GrassPos, now, ranch } from './record';

/**
 * `TUFTS_AN_HOUR`: tufts of grass that grow in an hour without any trouble. `TROUBLE_FACTOR`: factor for growth and nutrition, applied once for each
 * kind of trouble.
 */
const TUFTS_AN_HOUR = 30;
const TROUBLE_FACTOR = 0.7;
/** Percent of nutrition above which the grass has the grade 3, and 2. */
const GRADES = [60, 30] as const;
/** Game hours for which a paid herdsman looks after the grass. */
const HERDSMAN_HOURS = 24;
/** The tool against each kind of trouble. */
export const CURES: Record<number, number> = { 1: 10_002_542, 2: 10_002_541, 3: 10_002_540 };

const fullAmount = (): number => cfg.get_ranch_config_db(1)?.grassMaxAmount ?? 0;

export function getGrassPosInfo(posId: number): GrassPos {
  return (ranch.record.grassPosInfos[posId] ??= { matterId: 0, cleanNeedTime: 0, startTime: now() });
}
export const isHaveMatter = (matterId: number): boolean => Object.values(ranch.record.grassPosInfos).some((pos) => pos.matterId === matterId);
export function isGrasslandAssistantWorking(): boolean {
  const since = ranch.record.grasslandAssistantStartTime;
  return since > 0 && game.mgrGameTimer.elapsed(since) < HERDSMAN_HOURS * HOUR;
}
export const generateMatterId = (): number | undefined => randomOne(Object.values(cfg.get_grassland_matter_db_map()))?.id;

/** Draws whether trouble appears at this place, once in `matterGrassInterval` game hours. */
export function tryUpdateGrassInfo(posId: number): void {
  const pos = getGrassPosInfo(posId);
  const config = cfg.get_ranch_config_db(1);
  if (!config || pos.matterId || isGrasslandAssistantWorking()) return;
  if (game.mgrGameTimer.elapsed(pos.startTime) <= config.matterGrassInterval * HOUR) return;
  pos.startTime = now();
  if (random() < config.matterGrassRatio) {
    const matterId = generateMatterId();
    if (!matterId) return;
    Object.assign(pos, { matterId, cleanNeedTime: cfg.get_grassland_matter_db(matterId)!.cleanNeedTime });
  }
  ranch.save();
}
/** Works on a place for some seconds with the right tool. When the trouble is gone, the tool has worn a little. */
export function cleanGrass(posId: number, seconds: number): void {
  const pos = getGrassPosInfo(posId);
  const tool = CURES[pos.matterId];
  if (!tool) return;
  pos.cleanNeedTime -= seconds;
  if (pos.cleanNeedTime > 0) return;
  Object.assign(pos, { matterId: 0, cleanNeedTime: 0, startTime: now() });
  ranch.save();
  subDurability(tool, true);
}

// ——— amount and growth of the grass

export function getGrassUseSpeed(): number {
  let speed = 0;
  for (const { cattleId, bDead } of Object.values(ranch.record.cattleInfos)) {
    const row = cfg.get_ranch_cattle_db(cattleId);
    const type = row && cfg.get_ranch_anim_type_db(row.animType);
    if (!row) console.error('没有动物配置，cattleId:', cattleId);
    else if (!type) console.error('没有类型配置，cattleId:', cattleId, row.animType);
    else if (!bDead) speed += type.useGrassSpeed;
  }
  return speed;
}
/** Returns the factor for growth and nutrition that is left with all the present trouble. */
const health = (): number => TROUBLE_FACTOR ** Object.keys(CURES).map(Number).filter(isHaveMatter).length;
export const getGrassGrowSpeed = (): number => Math.round(TUFTS_AN_HOUR * health());
export const getRestGrassAmount = (): number => Math.round(ranch.restGrassAmount ?? fullAmount());
export const getNutritionDegree = (): number => Math.round((getRestGrassAmount() / Math.max(1, fullAmount())) * 100 * health());
export function getGrassGrade(): 1 | 2 | 3 {
  const nutrition = getNutritionDegree();
  return nutrition > GRADES[0] ? 3 : nutrition > GRADES[1] ? 2 : 1;
}
export function passGrassHour(): void {
  if (!isRanchAfterCata()) return;
  const rest = (ranch.restGrassAmount ?? fullAmount()) + getGrassGrowSpeed() - getGrassUseSpeed();
  ranch.restGrassAmount = Math.max(0, Math.min(fullAmount(), rest));
}

/** Wears a tool of the ranch by one use. Undefined for any other item. */
export function subDurability(toolId: number, bTip = false): true | undefined {
  const row = cfg.get_ranch_tool_db(toolId);
  if (!row) return undefined;
  if (game.mgrBag.getItemAmount(toolId) < 1) return true;
  const name = cfg.get_item_template_db(toolId)?.name ?? '';
  const rest = game.mgrItems.subDurability(toolId, row.perDurability)?.param?.durability ?? 0;
  if (rest <= 0) game.mgrTip.showMsgTip(`${name} 已损坏1个`);
  else if (bTip) game.mgrTip.showMsgTip(`${name} -${row.perDurability} 耐久度, 剩余耐久度:${rest} `);
  return true;
}
/** Returns the player's tools for the new pasture, in the order of the bar. */
export const getRanchTools = (): number[] => Object.values(CURES).filter((id) => game.mgrBag.getItemAmount(id) > 0);
