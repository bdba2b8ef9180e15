import { person } from '#content/goods/answering';
import { farmhands, tagOfHand } from '#content/goods/farmhands';
import { wayIn } from '#content/wayIn';

/** Lets the player talk to the workers on the fields. */
export default wayIn({
  answers: farmhands.map(({ id, name }) => person(id, tagOfHand(id), name)),
  speakers: Object.fromEntries(farmhands.map(({ figure, name }) => [figure, [name, figure]])),
  talk: farmhands.map(({ id, figure, talks }) => [id, figure, talks]),
});
