import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';

/** When the street has closed, whoever earned something there and did not fetch it finds it in his bag, once. */
export function fetchLeftovers(): void {
  const { mgrNewYear2024: feast } = game;
  if (!feast.isOver()) return;
  const { record } = feast;
  for (const id of record.dailyTaskIds ?? []) feast.tryReceiveTaskReward(id);
  for (const { id } of Object.values(cfg.get_year2024_personal_progress_reward_db_map())) feast.recervePersonalProgressReward(id);
  const ofTown = Object.values(cfg.get_year2024_server_progress_reward_db_map());
  for (const { id } of ofTown) feast.receiveServerProgressReward(id);
  // What the town has brought together is only known when the host has told it.
  if (!feast.allServerRankInfo && ofTown.some(({ id }) => !record.receivedServerProgressRewardIds.includes(id))) feast.readCounter();
  const belly = feast.getDragonLightGifts();
  record.dragonLightRewardedInfo = null;
  game.mgrBag.giveAndShow(belly);
  if (feast.openBlessingResult()) feast.receiveBlessReward();
  Object.assign(record, { blessInfo: null, bInAdBlessing: false });
  feast.saveRecord();
}
