import { house } from '#content/goods/answering';
import { boat, boatBegins, boatStories } from '#content/goods/series/boat';
import { wayIn } from '#content/wayIn';
import { play_method } from '@/zvframework/Const';

const PIER = 224;

export default wayIn({
  answers: [house(PIER, 'BuildingHarbour')],
  offers: {
    goOnBoard: {
      id: 516_222_010,
      name: '上船',
      Condition: 'FLOODSTAGE>=4',
      effects: [{ do: 'open', view: 'vWorkStartDialog', context: { playMethodId: play_method.fishing } }],
    },
  },
  talk: [[PIER, '', ['新港码头。缆绳是新的，船是拼的，海还是那个海。', '岸边一排靴子，都是左脚。右脚的在水里。'], ['goOnBoard']]],
  asksHim: [boatBegins(1)],
  series: [boat],
  stories: boatStories,
});
