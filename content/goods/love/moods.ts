/*
 * Flattens status lines, nested by heroine and mood, into one list of messenger rows, and works
 * out a numeric id for each row.
 */
import type { LoveMoodDescRow } from '@/game/love/rows';

type Lines = Readonly<Record<LoveMoodDescRow['mood'], readonly string[]>>;

/** The heroine's status line in the messenger, by her mood. */
const all: Readonly<Record<number, Lines>> = {
  18: {
    ANGRY: ['没生气。……在生气。', '今天跑得特别快，别问。', '伞都叠好了，脾气没叠好。'],
    HAPPY: ['有人说了谢谢！两个！', '鞋底踩着云。', '今天的雨，下得真是时候。'],
    NORMAL: ['还剩十九张。', '路过，路过，又路过。', '晚上有课。'],
    SAD: ['我挺好的。……第二遍再说。', '想家，早上一回，晚上一回。', '路灯坏了两盏。'],
  },
  4: {
    ANGRY: ['谁擦的。', '今日不估价。', '仿的，而且理直气壮。'],
    HAPPY: ['捡漏一件：今天。', '心情，真品。', '笑了，三次，有据可查。'],
    NORMAL: ['营业中。先看背面。', '茶，七分热。', '收据已对清。'],
    SAD: ['裂了一点，还能用。', '账本合上了。', '红围巾，左边朝里。'],
  },
  11: {
    ANGRY: ['有人把苗拔出来看了。', '“没事”已经说了两次。', '手是凉的，别惹它。'],
    HAPPY: ['口袋里在开会！', '十四户，十四声早。', '种子今天翻了个身。'],
    NORMAL: ['浇水中。', '今天按到一块星期二。', '张奶奶，慢点走。'],
    SAD: ['有一户没开窗帘。', '手想放假，脚不同意。', '下雨的话，我就在屋檐底下。'],
  },
};

/**
 * The second HAPPY line of 18 gets 1800 + 10 + 1 + 1 = 1812. The 10 comes from the mood's place
 * among the keys, so reordering moods changes ids. An eleventh line would collide with the first
 * of the next mood.
 */
export const moods: readonly LoveMoodDescRow[] = Object.entries(all).flatMap(([npcId, lines]) =>
  Object.entries(lines).flatMap(([mood, list], m) =>
    list.map((content, i) => ({ id: 100 * Number(npcId) + 10 * m + i + 1, npcId: Number(npcId), mood: mood as LoveMoodDescRow['mood'], content })),
  ),
);
