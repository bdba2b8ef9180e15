import { cfg } from '@/cfg';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { random } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { disaster } from '../disaster';
import { getCataclysmStage, isCalm } from './stage';

/** Game seconds between two checks that count as time in the storm. After a longer gap nothing is counted, because the player was indoors. */
const LONGEST_CHECK = 900;
/** Health that an hour in the storm costs without an umbrella. */
const HEALTH_PER_WET_HOUR = -1;

const sky = slot.memory(() => ({ lastLook: 0, secondsOut: 0 }));

/** Whether a storm lasts all day. Called for every walker in each frame, so the condition that is rarely true comes first. */
export const isRainstorm = (): boolean => disaster.nightmares.rainstormInfo?.bRain === true && getCataclysmStage() > 0 && !isCalm();

/** Repairs a damaged record: with a chance that isn't a number it would never rain again. */
export function checkSky(): void {
  const { nightmares } = disaster;
  if (!Number.isFinite(nightmares.rainstormInfo?.ratio)) nightmares.rainstormInfo = null;
}
/** Draws the weather each morning: the first morning always brings a storm, and each dry day makes the next storm likelier. */
export function rollStorm(): void {
  const row = cfg.get_cataclysm_stage_db(getCataclysmStage());
  if (!row) return;
  const { nightmares } = disaster;
  const last = nightmares.rainstormInfo;
  if (!last || random() < last.ratio) nightmares.rainstormInfo = { bRain: true, ratio: row.startRainstormRatio };
  else nightmares.rainstormInfo = { bRain: false, ratio: last.ratio + row.dailyAddRainstormRatio };
}

/** Called regularly: without an umbrella the player loses health for each hour in the storm. */
export function tryRainstorm(): void {
  const { mgrBuff, mgrGame, mgrGameTimer, mgrPlayerState } = game;
  const now = mgrGameTimer.getCurTime();
  const passed = now - sky.lastLook;
  sky.lastLook = now;
  if (passed <= 0 || passed > LONGEST_CHECK || !isRainstorm() || mgrGame.isIndoor()) return;
  if (mgrBuff.hasUmbrella()) return;
  sky.secondsOut += passed;
  if (sky.secondsOut < HOUR) return;
  sky.secondsOut -= HOUR;
  mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, HEALTH_PER_WET_HOUR);
}
