/*
 * Checks the tables of cars, parts and driving lessons against each other and against the plan of
 * the town. Columns with ids are matched to the tables they point to, and rules return a message
 * for a bad row and false for a good one. Some rules count rows of a whole table, so a single
 * surplus row makes many rows complain at once.
 */
import { SHAPES } from '#art/vehicles/ownCars';
import { checks } from '#content/checks';
import { points } from '#content/city/plan';
import { OWN_CARS } from '@/game/cars/own/ownCars';
import { car_part_type as Type } from '@/game/cars/parts/fitted';
import type { SelectRow } from '@/game/cars/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Limits for a question, an answer and the coach's explanation. A text of exactly this length
 * still passes.
 */
const [MOST_ASKED, MOST_ANSWERED, MOST_SAID] = [34, 13, 22];

/**
 * Returns the first complaint only: a question of 35 signs is reported before its explanation is
 * looked at.
 */
const tooLong = ({ content, why }: { content: string; why: string }) =>
  (content.length > MOST_ASKED && `a question has room for ${MOST_ASKED} signs`) ||
  (why.length > MOST_SAID && `the coach says ${MOST_SAID} signs at most`);
/**
 * Tests the answers only if question and explanation fit. All four selects must be strings,
 * because their length is read without a test; an empty one passes.
 */
const crowded = (row: SelectRow) =>
  tooLong(row) ||
  ([row.select1, row.select2, row.select3, row.select4].some((says) => says.length > MOST_ANSWERED) &&
    `an answer has room for ${MOST_ANSWERED} signs`);

/**
 * The plan keeps its points in groups, but a destination gives just the name, so the names of all
 * groups go into one set.
 */
const places = new Set(Object.values(points).flatMap((group) => Object.keys(group)));

export default checks({
  inCode: { wants: [Item.ITEM_ID_CAR_PART_SAFE_LOCK, Item.ITEM_ID_CAR_TANK] },
  car_db: {
    gives: ['id'],
    wants: ['id', 'couponDiscount7', 'couponDiscount8', 'couponDiscount9', 'mergeNeedMaterials[].0'],
    appearancePartId: 'car_part_db',
    colorPartId: 'car_part_db',
    'questions[]': 'car_guess_question_db',
    // A new car needs an entry in OWN_CARS as well as its row. That complaint comes first and
    // hides one about the length.
    rule: ({ id, desc }) =>
      (!OWN_CARS.includes(id) && 'has nobody in the streets: see OWN_CARS and the people of the plan') ||
      (desc.length > 60 && 'a description has room for 60 signs'),
  },
  car_part_db: {
    wants: ['id'],
    'canUseCars[]': 'car_db',
    'propBuffIds[]': 'buff_db',
    'connectPart[].0': 'car_part_db',
    // The count includes the row itself, so ten parts of a type pass, and with eleven each of them
    // complains. Only a prop must name its cars; for other types the list may be empty.
    rule: ({ connectPart, partType, canUseCars }, content) =>
      (connectPart.length === 0 && 'turns into nothing when it is melted down') ||
      (partType === Type.prop && canUseCars.length === 0 && 'does nothing on any car') ||
      (content.rows('car_part_db').filter((other) => other.partType === partType).length > 10 && 'makes eleven on a page for ten'),
  },
  car_appearance_db: {
    appearancePartId: 'car_part_db',
    colorPartId: 'car_part_db',
    // Compares numbers of rows: five bodies and six colours call for 30. A new colour part
    // therefore needs five new rows here, one for each body.
    rule: (_row, content) =>
      content.rows('car_appearance_db').length !==
        SHAPES.length * content.rows('car_part_db').filter(({ partType }) => partType === Type.color).length &&
      'is not one of a row for each body in each colour',
  },
  car_guess_question_db: { rule: ({ answers, rightAnswer }) => !answers.includes(rightAnswer) && 'has a right answer that nobody can give' },
  car_vote_prgress_db: {
    carId: 'car_db',
    // Takes out the three columns that hold no share, so that all others must lie between 1 and
    // 99. A new column that isn't a share has to be taken out here too.
    rule: ({ id: _id, carId: _car, optionIndex: _index, ...hours }) =>
      Object.values(hours).some((share) => share < 1 || share > 99) && 'leaves nobody for one of the answers',
  },
  car_publicize_bullet_screen_db: { rule: ({ text }) => text.length > 18 && 'is too long to be shouted: 18 signs' },
  car_auto_drive_target_db: { rule: ({ pointName }) => !places.has(pointName) && `drives to ${pointName}, which is no point of the plan` },
  driving_coach_dialogue_db: { storyId: 'story_db', 'optionIds[]': 'fix_NPC_option_db' },
  driving_test_config_db: {
    test1TipChatId: 'plot_chat_db',
    test2TipChatId: 'plot_chat_db',
    test3TipChatId: 'plot_chat_db',
    test4TipChatId: 'plot_chat_db',
  },
  driving_test_test1_judgement_db: { rule: tooLong },
  driving_test_test1_select_db: { rule: crowded },
  driving_test_test4_judgement_db: { rule: tooLong },
  driving_test_test4_select_db: { rule: crowded },
});
