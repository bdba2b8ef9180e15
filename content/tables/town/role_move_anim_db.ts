import { motions } from '#art/people/motions';
import { rows } from '@/cfg';

/** The feet of a figure stay on the ground when its legs go nearly as quickly as it does; a little slower looks calmer. */
const pace = (name: string): number => (name === 'ride' ? 0.4 : /run/.test(name) ? 0.62 : 1.1);

export default rows(
  'role_move_anim_db',
  'common',
  Object.keys(motions)
    // Brick carriers walk at their site's pace.
    .filter((name) => /walk|run|carry$|^ride$/i.test(name) && !name.startsWith('banyun_'))
    .map((id) => ({ id, playRatioEverHundred: pace(id) })),
);
