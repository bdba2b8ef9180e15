import { CMD } from '../ZVConsts';
import type { Payload } from '../ZVEventDispatcher';
import { type Answers, FAILURE, type Simulation, SUCCESS } from './Simulation';

type Entry = Record<string, unknown> & { uid: string; score: string | number; rank?: string };
type Board = Record<string, Entry>;

const KEY = 'ZVModuleDavirIvuv.ranks';
const QUESTION = '模拟获取自有排行榜 确定（成功） 取消（失败）';

/** Rank boards as keyed stores: an entry is kept whole, its `rank` follows from the scores. */
export const rankAnswers = (sim: Simulation): Answers => {
  const boards = sim.read<Record<string, Board>>(KEY, {});
  const board = (id: unknown): Board => boards[String(id)] ?? {};
  const keep = (id: string, entries: Board) => {
    Object.values(entries)
      .sort((a, b) => Number(b.score) - Number(a.score))
      .forEach((entry, i) => {
        entry.rank = String(i + 1);
      });
    boards[id] = entries;
    sim.write(KEY, boards);
  };
  const reply = (command: string, data: Payload, yes: () => object, no: object, question = QUESTION) =>
    sim.ask(
      question,
      command,
      () => ({ ...data, ...SUCCESS, ...yes() }),
      () => ({ ...data, ...FAILURE, ...no }),
    );

  return {
    [CMD.CMD_RANKLIST_GET_USER_NUM]: ({ rankIds = [], userData = '' }) =>
      reply(
        CMD.CMD_RANKLIST_GET_USER_NUM_RESULT,
        { rankIds, userData },
        () => ({ info: Object.fromEntries((rankIds as string[]).map((id) => [id, String(Object.keys(board(id)).length)])) }),
        { info: {} },
      ),

    [CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID]: ({ uid = '', rankId = '', userData = '', isLast = false }) => {
      const data = { uid, rankId, userData, isLast };
      if (!uid || !rankId) {
        sim.answer(CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_RESULT, { ...data, code: 0, msg: 'uid 为空 或 rankid 未配置', userInfo: {} });
        return;
      }
      const entry = board(rankId)[String(uid)];
      reply(CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_RESULT, data, () => (entry ? { userInfo: entry } : { code: 0, msg: '暂无数据', userInfo: {} }), {
        userInfo: {},
      });
    },

    [CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST]: ({ rankId = '', rangeIds = [], userData = '', isLast = false }) =>
      reply(
        CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST_RESULT,
        { rankId, rangeIds, userData, isLast },
        () => {
          const byRank = new Map(Object.values(board(rankId)).map((entry) => [entry.rank, entry]));
          const found = (rangeIds as unknown[]).map(String).filter((rank) => byRank.has(rank));
          return { userInfoList: Object.fromEntries(found.map((rank) => [rank, byRank.get(rank)])) };
        },
        { userInfoList: {} },
      ),

    [CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_LIST]: ({ rankId = '', uids = [], userData = '' }) =>
      reply(
        CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_LIST_RESULT,
        { rankId, uids, userData },
        () => ({ userInfoList: Object.fromEntries((uids as string[]).filter((uid) => board(rankId)[uid]).map((uid) => [uid, board(rankId)[uid]])) }),
        { userInfoList: {} },
      ),

    [CMD.CMD_RANKLIST_REPORT_USER_INFO]: ({ rankId = '', userData = '', userInfo = {} }) => {
      const data = { rankId, userData, userInfo };
      const entry = userInfo as Entry;
      if (!entry.uid || !entry.score || !rankId) {
        sim.answer(CMD.CMD_RANKLIST_REPORT_USER_INFO_RESULT, { ...data, code: 0, msg: 'userInfo uid 或 score 为空 或 rankId 未配置' });
        return;
      }
      reply(
        CMD.CMD_RANKLIST_REPORT_USER_INFO_RESULT,
        data,
        () => {
          keep(String(rankId), { ...board(rankId), [entry.uid]: entry });
          return { userInfo: entry };
        },
        {},
      );
    },

    // One that is not there yet begins at 0: counters of the whole town would never start otherwise.
    [CMD.CMD_RANKLIST_MODIFY_SCORE_BY_ARRAY]: ({ info = {}, userData = '' }) => {
      const { rankid, uids, scores } = info as { rankid?: string; uids?: string[]; scores?: (string | number)[] };
      if (!uids || !scores || !rankid) {
        sim.answer(CMD.CMD_RANKLIST_MODIFY_SCORE_BY_ARRAY_RESULT, { info, userData, code: 0, msg: 'info uids 或 scores 为空 或 rankid 未配置' });
        return;
      }
      reply(
        CMD.CMD_RANKLIST_MODIFY_SCORE_BY_ARRAY_RESULT,
        { info, userData },
        () => {
          const entries = { ...board(rankid) };
          for (const [i, uid] of uids.entries()) {
            const entry = entries[uid] ?? { uid, score: '0' };
            entries[uid] = { ...entry, score: String(Number(entry.score) + Number(scores[i] ?? 0)) };
          }
          keep(rankid, entries);
          return { msg: '上报成功' };
        },
        {},
        '模拟自有排行榜 确定（成功） 取消（失败）',
      );
    },

    [CMD.CMD_RANKLIST_UPDATE_USER_DATA]: ({ rankId = '', uids = [], userInfos = [], userData = '' }) =>
      reply(
        CMD.CMD_RANKLIST_UPDATE_USER_DATA_RESULT,
        { rankId, userData },
        () => {
          const entries = { ...board(rankId) };
          for (const [i, uid] of (uids as string[]).entries())
            entries[uid] = { ...(entries[uid] ?? { uid, score: '0' }), ...(userInfos as Entry[])[i] };
          keep(String(rankId), entries);
          return {};
        },
        {},
      ),

    [CMD.CMD_RANKLIST_GET_BASE_INFO]: () => sim.answer(CMD.CMD_RANKLIST_GET_BASE_INFO_RESULT, { ...SUCCESS, seasonIndex: 1 }),
  };
};
