import { wayIn } from '#content/wayIn';

// The first ticket is a gift, hidden in the change.
export default wayIn({
  offers: {
    change: {
      id: 531002010,
      name: '零钱里夹着张票',
      once: 'save',
      Condition: 'DAY>17',
      effects: [{ do: 'act', verb: 'lottery.found' }],
    },
  },
  talk: [[30, '', [], ['change']]],
  moments: [[30, 'DAY>17', '找你的零钱里好像夹了张票。不是我放的。……也可能是我放的。']],
});
