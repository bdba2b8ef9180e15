/*
 * Grades the result of a finished game, from a cardboard box to a rocket, with a picture and a
 * closing line.
 */
import { rows } from '@/cfg';

/**
 * Each from is the lower edge of a grade, so rows stay in rising order. A result of 2 lies between
 * 1 and 2.5 and belongs to the cake; -1000 serves as the floor.
 */
export default rows('producer_summary_db', 'common', [
  { id: 1, from: -1000, spr: 'game/producer/gradeBox', content: '江总没说什么，只递来一个纸箱，还挑了个大的。' },
  { id: 2, from: -6, spr: 'game/producer/gradeRain', content: '窗外下雨了。服务器关机的声音，像叹了一口气。' },
  { id: 3, from: -1.5, spr: 'game/producer/gradeNoodles', content: '差一点点。一点点也是钱，先吃面。' },
  { id: 4, from: 0, spr: 'game/producer/gradeLamp', content: '没亏！办公室的灯多开了一盏。' },
  { id: 5, from: 1, spr: 'game/producer/gradeCake', content: '有蛋糕！江总切的，每块大小都是一个版本。' },
  { id: 6, from: 2.5, spr: 'game/producer/gradeParade', content: '楼下有人在玩你们的游戏。八个人趴在窗口看他。' },
  { id: 7, from: 4.5, spr: 'game/producer/gradeRocket', content: '全永兴都在玩。桌底程序第一次从正门下班。' },
]);
