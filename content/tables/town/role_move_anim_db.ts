import { motions } from '#art/people/motions';
import { rows } from '@/cfg';

/** Speed of an animation. It is chosen so that the feet hardly slide on the ground; a little slower looks calmer. */
const pace = (name: string): number => (name === 'ride' ? 0.4 : /run/.test(name) ? 0.62 : 1.1);

export default rows(
  'role_move_anim_db',
  'common',
  Object.keys(motions)
    // Animations for carrying bricks are left out, because their site sets its own pace.
    .filter((name) => /walk|run|carry$|^ride$/i.test(name) && !name.startsWith('banyun_'))
    .map((id) => ({ id, playRatioEverHundred: pace(id) })),
);
