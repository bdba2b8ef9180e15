import { column, picture, say } from '@/kit/words';
import { workPages } from '@/world/work/workPages';

const SIZE = { width: 440, height: 226 } as const;
const page = (n: number, says: string) =>
  column([picture(`game/robotshop/page${n}`, { width: 420, height: 150 }), say(says, 'body', { width: 420, textAlign: 'center' })], { gap: 10 });

export default workPages(
  { title: '小光的手艺', keeper: { who: 'NPCJiqirenXiaoGuang', says: '哔哔--（看图）' } },
  SIZE,
  [
    page(1, '收来的旧家电拿给小光，一把螺丝刀拆一件。住在里面的不拆。'),
    page(2, '有图纸，再凑齐零件，就能合成组件。幸运螺丝拧得越多越稳。'),
    page(3, '组件装到车上。一辆车，同一类只装一个，过几天它会累。'),
    page(4, '骑上那辆车，它就开始干活：跑得快，或者替你弯腰。'),
    page(5, '没做成也不白做：吃一堑，长一智。“一智”能在店里换东西。'),
  ],
  '知道了',
);
