import { checks } from '../../checks';

/** Signs on a line of the phone's lock page, and in a column. */
const [LINE, COLUMN] = [14, 5];

export default checks({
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
