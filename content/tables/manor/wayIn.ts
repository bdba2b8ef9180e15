/*
 * Makes each manor building answer the player within a reach that grows with its width, and offers
 * `standBy` from the manor story.
 */
import { answers } from '#content/goods/answering';
import { buildingRows } from '#content/goods/manor';
import { standBy } from '#content/tables/manor/manor.story';
import { wayIn } from '#content/wayIn';

/**
 * Answer ids follow row order from 640, so a building inserted midway renumbers those after it.
 * Three columns reach 40 * 3 + 40 = 160.
 */
export default wayIn({
  // The buildings place their titles themselves.
  answers: buildingRows.map(({ name, prefab, size: [columns] }, i) =>
    answers(640 + i, prefab, name, { interactiveDisX: 40 * columns + 40, interactiveDisY: 80, titleOffsetY: 130 }),
  ),
  offers: { standBy },
});
