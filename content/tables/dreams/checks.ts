import { checks } from '../../checks';

/** Characters that fit on a line of the phone's lock page, and in a column. */
const [LINE, COLUMN] = [14, 5];

/** Characters that fit in a speech bubble, without colour tags. */
const BUBBLE = 24;

export default checks({
  dream_db: {
    'wordIds[]': 'dream_word_db',
    rule: ({ posArr, wordIds }, content) => {
      const lost = wordIds.find((id) => !posArr.includes(content.row('dream_word_db', id)?.sayName ?? 'nodePos1'));
      return lost !== undefined && `lets somebody say ${lost} who is not in the dream`;
    },
  },
  dream_word_db: {
    rule: ({ word, duration }) =>
      duration <= 0 ? 'needs seconds to be read in' : word.replace(/<[^>]*>/g, '').length > BUBBLE && `is longer than ${BUBBLE} signs`,
  },
  fate_db: {
    buffId: 'buff_db',
    rule: ({ buffId, addParam, title1, title2, desc1, desc2 }, content) => {
      const percent = content.row('buff_db', buffId)?.percent;
      if (percent !== addParam) return `promises ${addParam} %, and its buff gives ${percent} %`;
      if ([title1, title2].some(({ length }) => length > COLUMN)) return `has a title of more than ${COLUMN} signs`;
      return [desc1, desc2].some(({ length }) => length > LINE) && `has a line of more than ${LINE} signs`;
    },
  },
});
