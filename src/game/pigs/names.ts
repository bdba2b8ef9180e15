/** Names in the order of arrival; after the last one they begin again. */
const NAMES =
  `团团 阿福 点点 豆包 汤圆 年糕 花卷 芝麻 糯米 土豆 地瓜 冬瓜 来喜 进宝 圆圆 满满 胖墩 秤砣 哼哼 呼噜 慢慢 快快 听话 不听 再来 一碗 再一碗 锅巴 汤勺 枣泥 红糖
酱油 八两 半斤 翠花 桂花 石榴 元宝 算盘 村花 班长 经理 博士 队长 月牙 棉袄 雨靴 门墩 扫把 喇叭`.split(/\s+/);

export const nameOf = (uid: number): string => NAMES[(uid - 1) % NAMES.length]!;
/** A whole number below `count` that a pig keeps all its life, different for each `trait`. */
export const traitOf = (uid: number, trait: number, count: number): number => (Math.imul(uid + 31 * trait, 2_654_435_761) >>> 8) % count;

const MARKS = ['', 'bow', 'plaster', 'straw', 'freckles', 'daisy', 'leaf'] as const;
/** A small mark in the pig's look that tells it from others. */
export const markOf = (uid: number): string => MARKS[traitOf(uid, 1, MARKS.length)]!;
