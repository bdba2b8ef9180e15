import { cfg } from '@/cfg';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { random } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { disaster } from '../disaster';
import { getCataclysmStage, isCalm } from './stage';

/** The longest step in game seconds: in a longer one the player was under a roof. */
const STEP = 900;
/** Health that an hour in it costs without an umbrella. */
const COLD = -1;

const sky = slot.memory(() => ({ lastLook: 0, secondsOut: 0 }));

/** Whether it pours all day. Asked by every walker in each frame: the rarest condition comes first. */
export const isRainstorm = (): boolean => disaster.nightmares.rainstormInfo?.bRain === true && getCataclysmStage() > 0 && !isCalm();

/** A chance that is no number would never bring rain again. */
export function checkSky(): void {
  const { nightmares } = disaster;
  if (!Number.isFinite(nightmares.rainstormInfo?.ratio)) nightmares.rainstormInfo = null;
}
/** Each morning: the first one always brings a storm, and each dry day makes the next one likelier. */
export function rollStorm(): void {
  const row = cfg.get_cataclysm_stage_db(getCataclysmStage());
  if (!row) return;
  const { nightmares } = disaster;
  const last = nightmares.rainstormInfo;
  if (!last || random() < last.ratio) nightmares.rainstormInfo = { bRain: true, ratio: row.startRainstormRatio };
  else nightmares.rainstormInfo = { bRain: false, ratio: last.ratio + row.dailyAddRainstormRatio };
}

/** Called now and then: without an umbrella the player slowly catches a cold. */
export function tryRainstorm(): void {
  const { mgrBuff, mgrGame, mgrGameTimer, mgrPlayerState } = game;
  const now = mgrGameTimer.getCurTime();
  const passed = now - sky.lastLook;
  sky.lastLook = now;
  if (passed <= 0 || passed > STEP || !isRainstorm() || mgrGame.isIndoor()) return;
  if (mgrBuff.hasUmbrella()) return;
  sky.secondsOut += passed;
  if (sky.secondsOut < HOUR) return;
  sky.secondsOut -= HOUR;
  mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, COLD);
}
