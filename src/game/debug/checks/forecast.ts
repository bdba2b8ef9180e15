/*
 * Goes through the turns of the forecast and gathers what belongs to each: the votes row whose id
 * is the turn, the items by turn and the tasks by turnId. checkTurn wraps the report so that each
 * line begins with the turn, and hands it on to the other checks, which needn't know the turn. A
 * fault doesn't end the run, but lists of different lengths are not compared entry by entry.
 */
import { holds, type Inspection, isMissing, listOf, type Row, type TableCheck } from './check';

/** Checks the tables of the forecast for the next version: its dates, votes, items and tasks. */
export const forecast: TableCheck = {
  heading: '下期预测',
  run(inspection) {
    for (const turn of inspection.rows('next_forecast_turn_db')) checkTurn(turn, inspection);
  },
};

type Report = (line: string) => void;

function checkTurn(turnRow: Row, inspection: Inspection): void {
  const { turn } = turnRow;
  const report = (line: string) => inspection.report(`error: 当前批次 ${turn} ${line}`);
  const dates = { startTime: '起止时间', voteEndTime: '投票时间', turnEndTime: '结束时间' };
  for (const [field, name] of Object.entries(dates)) if (!holds(turnRow[field], 3)) report(`${name} ${turnRow[field]} 有错误!!!`);
  checkVotes(inspection.row('next_forecast_vote_reward_db', turn), report);
  checkItems(
    inspection.rows('next_forecast_item_db').filter((item) => item.turn === turn),
    report,
  );
  const seen = new Set<unknown>();
  const tasks = inspection.rows('next_forecast_normal_task_db').filter(({ turnId }) => turnId === turn);
  for (const [index, task] of tasks.entries()) {
    // Both the index and seen start anew with each turn, so the first task of every turn needs id
    // 0, and two turns may use the same ids.
    if (index === 0 && task.id !== 0) report(`下期预测任务表第1个任务即初始id ${task.id} 有错误!!!`);
    if (seen.has(task.id)) report(`下期预测任务表第${index + 1}个任务id ${task.id} 有重复!!!`);
    seen.add(task.id);
    checkTask(task, inspection, report);
  }
}

function checkVotes(votes: Row | undefined, report: Report): void {
  const rewards = listOf(votes?.rewards);
  const counts = listOf(votes?.voteCnt) as number[];
  if (rewards.length !== counts.length) {
    report(`投票奖励 ${rewards} 和奖励需要投票的次数 ${counts} 不一致!!!`);
    return;
  }
  for (const [at, reward] of rewards.entries()) {
    if (!holds(reward, 2)) report(`投票奖励 ${reward} 内容有缺失!!!`);
    // Counts may stay equal but not fall: in [10, 20, 15] the entry at 2 is reported because 15 is
    // less than 20. Equal lengths, ensured above, make both counts exist.
    if (at > 0 && counts[at]! < counts[at - 1]!)
      report(`第${at} 个奖励需要投票的次数 ${counts[at]} 和第${at - 1} 个奖励需要投票的次数${counts[at - 1]} 顺序错误!!!`);
  }
}

function checkItems(items: readonly Row[], report: Report): void {
  // An empty text passes, because isMissing looks only for undefined and null.
  for (const { id, name, describe } of items)
    for (const text of [name, describe]) if (isMissing(text)) report(`物品表第 ${id} 个物品 ${text} 有缺失!!!`);
  // Exactly 10 items are needed, so 11 are reported as well as 9.
  if (items.length !== 10) report('物品表物品有缺失!!!');
}

function checkTask({ baseTaskId, taskDesc }: Row, inspection: Inspection, report: Report): void {
  const [bases, texts] = [listOf(baseTaskId), listOf(taskDesc)];
  if (bases.length !== texts.length) {
    report(`下期预测任务表个数 ${bases} 和 ${texts} 不一致!!!`);
    return;
  }
  for (const [at, base] of bases.entries()) {
    const row = inspection.row('base_task_db', base);
    if (!row) report(`下期预测任务表第 ${at} 个任务 ${base} 在基础任务表  找不到!!! `);
    else if (row.desc !== texts[at]) report(`下期预测任务表第 ${at} 个任务 ${texts[at]} 与基础任务表 ${row.desc} 不一致!!! `);
  }
}
