import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { bodies, numberIn, Promised } from '../../../test/Promised';

const said = (text: string, state: string) => {
  const [, number] = new RegExp(`${state}([^，。]+)`).exec(text) ?? [];
  return number ? numberIn(number) : 0;
};

it('supper costs and fills as the table says, and an hour on the bed does what it promises', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 18 });
  const { mgrAtHome, mgrBag, mgrGameTimer, mgrPlayerState } = play.game;
  const promised = new Promised(play);
  const tomorrow = () => mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 0);
  for (const { id } of Object.values(play.table('i_cook_cookbook_db')).slice(0, 2)) mgrBag.addItemAmount(id, 9, '');
  for (const who of Object.keys(bodies)) {
    for (const guests of [[], ['NPCBrother'], ['NPCFather', 'NPCMother']])
      for (const i of mgrAtHome.getCourses(guests).keys()) {
        tomorrow();
        promised.begin(bodies[who], 18);
        const course = mgrAtHome.getCourses(guests)[i]!;
        const [, price = '0', full = ''] = /(?:\[(\d+)块\])? 饱腹(.*)/.exec(mgrAtHome.tellCourse(course)) ?? [];
        mgrAtHome.eat(course);
        mgrAtHome.clearTable();
        promised.compare(`${course.says} ${guests} ${who}`, -Number(price), undefined, numberIn(full));
      }
    tomorrow();
    promised.begin(bodies[who], 14);
    const rest = mgrAtHome.tellRest();
    mgrAtHome.rest();
    promised.compare(`眯一会儿 ${who}`, 0, ...['心态', '饱腹', '健康'].map((state) => said(rest, state)));
    promised.begin(bodies[who], 10);
    const until = mgrPlayerState.tellRest(7).join();
    mgrPlayerState.rest(7);
    promised.compare(`歇到傍晚 ${who}`, 0, 0, said(until, '饱腹'), 0);
  }
  expect(promised.broken).toEqual({});
});
