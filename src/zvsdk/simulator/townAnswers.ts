import { CMD } from '../ZVConsts';
import { ZVTimer } from '../ZVTimer';
import { ZVTools } from '../ZVTools';
import { type Answers, FAILURE, type Simulation, SUCCESS } from './Simulation';
import type { RankEntry } from './town/RankBoard';
import { TownBoards } from './town/TownBoards';
import { TownPost } from './town/TownPost';

const QUESTION = '模拟获取自有排行榜';
/** Seconds after which the game has certainly saved a letter. */
const KEPT = 0.5;
const byKey = (entries: readonly RankEntry[], key: 'rank' | 'uid'): Record<string, RankEntry> =>
  Object.fromEntries(entries.map((entry) => [String(entry[key]), entry]));
const texts = (list: unknown): string[] => (Array.isArray(list) ? list.map(String) : []);

/** Answers for the rank boards and the post, with the people of the town. */
export const townAnswers = (sim: Simulation): Answers => {
  const boards = new TownBoards();
  const post = new TownPost(boards);
  const board = (id: unknown) => {
    post.settle();
    return boards.get(String(id));
  };
  const kept = () => (boards.save() ? {} : { ...FAILURE, msg: '空间不足' });

  return {
    [CMD.CMD_RANKLIST_GET_USER_NUM]: ({ rankIds = [], userData = '' }) =>
      void sim.ask(
        QUESTION,
        CMD.CMD_RANKLIST_GET_USER_NUM_RESULT,
        { userData, rankIds },
        { yes: () => ({ info: Object.fromEntries(texts(rankIds).map((id) => [id, String(board(id).amount)])) }), no: { info: {} } },
      ),

    [CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID]: ({ uid = '', rankId = '', userData = '', isLast = false }) => {
      const echo = { userData, rankId, uid, isLast };
      if (!uid || !rankId) {
        sim.answer(CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_RESULT, { ...echo, code: 0, msg: 'uid 为空 或 rankid 未配置', userInfo: {} });
        return;
      }
      const find = () => {
        const [userInfo] = board(rankId).byUids([String(uid)]);
        return userInfo ? { userInfo } : { code: 0, msg: '暂无数据', userInfo: {} };
      };
      sim.ask(QUESTION, CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_RESULT, echo, { yes: find, no: { userInfo: {} } });
    },

    [CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST]: ({ rankId = '', rangeIds = [], userData = '', isLast = false }) =>
      void sim.ask(
        QUESTION,
        CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST_RESULT,
        { userData, rankId, rangeIds, isLast },
        { yes: () => ({ userInfoList: byKey(board(rankId).byRanks(texts(rangeIds)), 'rank') }), no: { userInfoList: {} } },
      ),

    [CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_LIST]: ({ rankId = '', uids = [], userData = '' }) =>
      void sim.ask(
        QUESTION,
        CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_LIST_RESULT,
        { userData, rankId, uids },
        { yes: () => ({ userInfoList: byKey(board(rankId).byUids(texts(uids)), 'uid') }), no: { userInfoList: {} } },
      ),

    [CMD.CMD_RANKLIST_REPORT_USER_INFO]: ({ rankId = '', userData = '', userInfo = {} }) => {
      const echo = { userData, rankId, userInfo };
      if (!userInfo.uid || !userInfo.score || !rankId) {
        const msg = 'userInfo uid 或 score 为空 或 rankId 未配置';
        sim.answer(CMD.CMD_RANKLIST_REPORT_USER_INFO_RESULT, { ...echo, code: 0, msg });
        return;
      }
      const report = () => {
        const to = board(rankId);
        to.write(userInfo);
        return { userInfo: to.byUids([String(userInfo.uid)])[0] ?? userInfo, ...kept() };
      };
      sim.ask(QUESTION, CMD.CMD_RANKLIST_REPORT_USER_INFO_RESULT, echo, { yes: report });
    },

    [CMD.CMD_RANKLIST_MODIFY_SCORE_BY_ARRAY]: ({ info = {}, userData = '' }) => {
      const { rankid, uids, scores } = info as { rankid?: string; uids?: string[]; scores?: (string | number)[] };
      if (!uids || !scores || !rankid) {
        const msg = 'info uids 或 scores 为空 或 rankid 未配置';
        sim.answer(CMD.CMD_RANKLIST_MODIFY_SCORE_BY_ARRAY_RESULT, { userData, info, code: 0, msg });
        return;
      }
      const change = () => {
        for (const [i, uid] of uids.entries()) board(rankid).add(String(uid), Number(scores[i]) || 0);
        return { msg: '上报成功', ...kept() };
      };
      sim.ask('模拟自有排行榜', CMD.CMD_RANKLIST_MODIFY_SCORE_BY_ARRAY_RESULT, { userData, info }, { yes: change });
    },

    [CMD.CMD_RANKLIST_UPDATE_USER_DATA]: ({ rankId = '', uids = [], userInfos = [], userData = '' }) => {
      const update = () => {
        const to = board(rankId);
        for (const [i, uid] of texts(uids).entries()) {
          const [{ rank: _, ...entry } = { uid, score: '0' }] = to.byUids([uid]);
          to.write({ ...entry, ...userInfos[i], uid, score: entry.score });
        }
        return kept();
      };
      sim.ask(QUESTION, CMD.CMD_RANKLIST_UPDATE_USER_DATA_RESULT, { userData, rankId }, { yes: update });
    },

    [CMD.CMD_RANKLIST_GET_BASE_INFO]: () => sim.answer(CMD.CMD_RANKLIST_GET_BASE_INFO_RESULT, { ...SUCCESS, seasonIndex: 1 }),

    [CMD.CMD_SEND_EMAIL_TO_USER]: ({ mail = {}, userData = '' }) => {
      const { userIds = [], title = '', content = '', bOfficial = false } = mail;
      // This test channel believes everybody who claims to be a developer.
      const sent = post.send(texts(userIds), String(title), String(content), bOfficial === true);
      sim.answer(CMD.CMD_SEND_EMAIL_TO_USER_RESULT, { ...(sent ? SUCCESS : { ...FAILURE, msg: '空间不足' }), userData });
    },
    [CMD.CMD_GET_USER_EMAIL]: ({ userId = '', userData = '' }) => {
      const handOver = () => {
        const letters = post.fetch(String(userId));
        const emailData = letters.map(({ due: _, ...mail }) => mail);
        sim.sdk.response(CMD.CMD_GET_USER_EMAIL_RESULT, { ...SUCCESS, userData, emailData });
        ZVTimer.callLater(KEPT, () => post.handOver(String(userId), letters));
      };
      ZVTimer.callLater(ZVTools.random(50, 300) / 1000, handOver);
    },
  };
};
