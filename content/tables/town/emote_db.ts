import { moods } from '#art/gen/face';
import { rows } from '@/cfg';

/** All faces. The first is worn when nothing special happens. */
const faces = ['fadai', ...Object.keys(moods).filter((mood) => mood !== 'smile')];

export default rows('emote_db', 'common', [
  ...faces.map((face, i) => ({ id: i + 1, attName: `normal/${face}` })),
  { id: 9702, attName: 'normal/happy' },
]);
