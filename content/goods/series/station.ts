/*
 * Tells a branch series of two steps at the station, first a talk with 冯站长, then two hours of work
 * in his place. The work isn't marked 'early', so hours from before the talk don't count.
 * `stationBegins` supplies the trigger for a given first day.
 */
import { BRANCH, series } from './series';

const GOLD = 2;
/**
 * Shared by the first step and the trigger in `stationBegins`, which must name the same row.
 */
const FIRST = 209_001_010;
const MEETING = 309_001_010;

/** 冯站长 wants to go for noodles, once in eleven years. */
export const station = series(609_001_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '驿站：',
    title: '一碗面的工夫',
    shortDesc: '到飞鸟驿站找冯站长',
    desc: '飞鸟驿站门口贴了张纸：找个耳朵好的，替我一碗面的工夫。纸是十一年前贴的，墨是今天新描的。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING],
    receiveTaskPathPointId: 'BuildingExpress',
    executeTaskNpcTag: 'BuildingExpress',
    executeTitle: '我耳朵还行',
    executeTaskStoryId: MEETING,
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 209_001_020,
    preTitle: '驿站：',
    title: '替他一碗面',
    shortDesc: '在驿站干 %c/%m 个钟头',
    desc: '冯站长说去去就回。他带了把椅子，还带了枕头。',
    tip: '在飞鸟驿站点“开工”。客人头上有圈，点一下，听他报编号，再去货架上点。',
    deed: ['MSG_EXPRESS_WORK_TIME', '', 'ACCUMULATE', 2],
    receiveTaskPathPointId: 'BuildingExpress',
    rewardItems: [[GOLD, 60]],
  },
]);

/** By day; nobody is invited to what he knows. */
export const stationBegins = (day: number) => ({ id: FIRST, type: 2, Condition: `DAY>=${day}&&HOUR>=8&&HOUR<18&&STATION==0` });
export const stationMeeting = MEETING;
