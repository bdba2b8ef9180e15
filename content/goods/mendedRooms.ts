/*
 * Writes small scenes for rooms in rebuilt houses and the options that play them. The scenes go to
 * `rounds`, which gives back the story rows and `tell`; `look` then puts the effect made by `tell`
 * into an option row for one house.
 */
import type { OptionRow } from '@/game/options/rows';
import { rounds } from './rounds';

/** Scenes in rebuilt houses in which the player has nothing else to do. */
const { stories, tell } = rounds(316_009_000, {
  hospital: [
    ['三号病房朝南。窗户是新的，窗台上晒着一排拖鞋。', '佟：都泡过，分不清谁、谁的了。', '我：那怎么办？', '佟：谁先能下床，谁先挑。'],
    ['走廊尽头的新墙上有行铅笔字：此墙不疼。', '佟：三床写的。他右手打着石膏，左、左手写的。'],
    ['靠门那张床上有人睡得正香，被子盖到鼻子。', '我：他得了什么病？', '佟：没病。值了两天班，是、是我师兄。'],
  ],
  registry: [
    ['登记簿是新的，头一页右下角有个泥指印。', '苏：他们来的时候没带喜糖，带了把铁锹。', '我：那能登记吗？', '苏：能。铁锹算证人。'],
    ['旧登记簿晒干了，有两个名字洇到了一块儿。', '苏：他们来问，要不要重写。', '苏：我说不用，这样更牢。'],
    ['来照相的都往门边那面墙上靠。', '我：那面墙是我砌的。', '苏：我没告诉他们。他们说，靠着踏实。'],
  ],
  robots: [
    ['一墙的小抽屉，一格一种螺丝。有一格贴着你的名字。', '拉开，是空的。小光哔了一声，往里放了一颗。'],
    ['屋顶正中那盏灯，是用旧路灯修的。', '小光让它亮了两下，等了等，又亮了两下。', '我：……不客气。'],
    ['墙边站着一排修好的机器，脸都朝门。', '你一进来，它们一齐点了个头。有一台点完，头没抬起来。', '小光过去，给它扶正了。'],
  ],
});
export const mendedRoomStories = stories;

/**
 * The room's type comes from `tell` itself, so a room without scenes doesn't compile. With house
 * 11 the condition reads `SINCEFLOOD>0&&RUINED(11)==0`.
 */
const look = (id: number, name: string, house: number, room: Parameters<typeof tell>[0]): OptionRow => ({
  id,
  name,
  Condition: `SINCEFLOOD>0&&RUINED(${house})==0`,
  feelNum: 1,
  needMins: 5,
  once: 'day',
  effects: [tell(room)],
});
/**
 * House number and room are paired by hand here, and nothing checks that they belong together.
 */
export const mendedRoomOffers = {
  seeWards: look(516_009_010, '看看病房', 1, 'hospital'),
  seeRegister: look(516_009_020, '翻翻登记簿', 11, 'registry'),
  seeScrews: look(516_009_030, '四处看看', 30, 'robots'),
};
