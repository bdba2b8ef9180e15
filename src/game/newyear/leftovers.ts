import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';

/** Puts rewards that the player has earned but not taken into the bag, once the festival is over. */
export function fetchLeftovers(): void {
  const { mgrNewYear2024: feast } = game;
  if (!feast.isOver()) return;
  const { record } = feast;
  for (const id of record.dailyTaskIds ?? []) feast.tryReceiveTaskReward(id);
  for (const { id } of Object.values(cfg.get_year2024_personal_progress_reward_db_map())) feast.recervePersonalProgressReward(id);
  const ofTown = Object.values(cfg.get_year2024_server_progress_reward_db_map());
  for (const { id } of ofTown) feast.receiveServerProgressReward(id);
  // The town's total is known only after the host has answered.
  if (!feast.allServerRankInfo && ofTown.some(({ id }) => !record.receivedServerProgressRewardIds.includes(id))) feast.readCounter();
  feast.gatherDragonLight();
  const belly = feast.getDragonLightGifts();
  record.dragonLightRewardedInfo = null;
  game.mgrBag.giveAndShow(belly);
  for (const place of [...record.fireworksEggBoxes]) feast.takeFireworksEggBox(place);
  if (feast.openBlessingResult()) feast.receiveBlessReward();
  Object.assign(record, { blessInfo: null, bInAdBlessing: false });
  feast.saveRecord();
}
