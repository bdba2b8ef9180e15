/*
 * Registers a command that counts a showing and opens the lottery.
 */
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';

Condition.commands.set('lottery', () => {
  game.mgrLottery.addShowLotteryCount();
  game.mgrLottery.openLotterDialog();
});
