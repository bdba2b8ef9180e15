import { rows } from '@/cfg';

interface Notice {
  on: readonly [year: number, month: number, day: number];
  update?: readonly string[];
  optimize?: readonly string[];
  bug?: readonly string[];
}

/** The notices, the oldest first. */
const notices: readonly Notice[] = [
  {
    on: [2026, 12, 22],
    update: [
      '永兴镇通车啦！小面包车每天早晚各到一趟，两个年轻人，各带一个包。',
      '两个存档，两种日子：一位独自来打工，一位带着弟弟来。随时可以换着过。',
      '镇上的店铺、路灯、公园和四十来位街坊都安顿好了，见面记得打招呼。',
      '存档会自动保存；也可以在设置里把存档搬到别的账号。',
    ],
    optimize: ['音乐和音效可以分开调大小，邻居说晚上十点以后小声一点。', '走远路也不卡了：街坊们学会了不挤在一起。'],
    bug: ['修好了公园长椅的第三根木条，坐下去不会再夹到衣服。'],
  },
];

export default rows(
  'update_notice_db',
  'common',
  notices.flatMap(({ on: [year, month, day], update = [], optimize = [], bug = [] }, notice) =>
    Array.from({ length: Math.max(update.length, optimize.length, bug.length) }, (_, line) => ({
      id: (notice + 1) * 100 + line + 1,
      noticeId: notice + 1,
      year,
      month,
      day,
      update: update[line] ?? '',
      optimize: optimize[line] ?? '',
      bug: bug[line] ?? '',
    })),
  ),
);
