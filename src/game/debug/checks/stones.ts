/*
 * Checks raw stones, their flaws and the stories of bargaining over them. Stones and flaws share
 * checkPairs, which is driven by lists of rules: the jade rules serve both, the rawStone rules
 * only the stones. The bargains check measures a story's lists against its number of choices and
 * follows its ids to other stories and to options.
 */
import { holds, type Inspection, isSet, listOf, type Row, type TableCheck } from './check';

type Rule = readonly [field: string, table?: string];

/** Rules: a field with a list of pairs, and the table whose ids these pairs begin with. */
const jade: readonly Rule[] = [
  ['breedIds', 'gamble_jade_type_db'],
  ['colourIds', 'gamble_jade_effect_db'],
  ['blemishIds', 'gamble_jade_effect_db'],
];
/**
 * Without a table only the form of the pairs is checked. The ids of defects and of jade both lead
 * to the table of flaws.
 */
const rawStone: readonly Rule[] = [
  ['defectAmount'],
  ['defectIds', 'gamble_stone_flaw_db'],
  ['defectPoses'],
  ['jadeAmount'],
  ['jadeIds', 'gamble_stone_flaw_db'],
  ['jadePoses'],
];

/** Checks fields with lists of pairs, and the ids with which some of them begin. */
function checkPairs(stone: Row, rules: readonly Rule[], { row, report }: Inspection): void {
  // An absent field has no entries and passes. An entry that is no list, such as 5, fails as a
  // pair, and its lookup gets undefined as the id.
  for (const [field, table] of rules) {
    for (const entry of listOf(stone[field])) {
      if (!holds(entry, 2)) report(`id${stone.id} ${field} 不对 `);
      if (table && !row(table, listOf(entry)[0])) report(`id${stone.id} ${field} effectId 不对 `);
    }
  }
}

export const rawStones: TableCheck = {
  heading: '赌石原石',
  run(inspection) {
    for (const stone of inspection.rows('gamble_raw_stone_db')) {
      for (const picture of ['icon', 'crackIcon', 'stoneHoleTex', 'stoneHoleBlackTex']) inspection.request(stone[picture]);
      const two = (field: string) => {
        if (!holds(stone[field], 2)) inspection.report(`id${stone.id} ${field} 不对 `);
      };
      // These fields must be there, unlike the lists of pairs, so a stone with nothing but an id
      // gets three lines. A test compares their order, which is the order of the calls.
      two('weights');
      two('crackPos');
      checkPairs(stone, rawStone, inspection);
      two('jadeiteProbability');
      checkPairs(stone, jade, inspection);
      for (const place of listOf(stone.jadeCrackPoses)) if (!holds(place, 4)) inspection.report(`id${stone.id} jadeCrackPoses 不对 `);
    }
  },
};

export const stoneFlaws: TableCheck = {
  heading: '赌石瑕疵',
  run(inspection) {
    for (const flaw of inspection.rows('gamble_stone_flaw_db')) {
      // A flaw may go without an icon, so an empty one is not requested.
      if (isSet(flaw.icon)) inspection.request(flaw.icon);
      if (!holds(flaw.priceRepair, 2)) inspection.report(`id${flaw.id} priceRepair 不对 `);
      checkPairs(flaw, jade, inspection);
    }
  },
};

const STORIES = 'gamble_stone_flaw_bargain_story_db';
const OPTIONS = 'gamble_stone_flaw_bargain_option_db';

export const bargains: TableCheck = {
  heading: '赌石砍价对话',
  run({ rows, row, report }) {
    for (const story of rows(STORIES)) {
      const { id, shopperWord, optionEffects1 } = story;
      // The number of choices is the measure for the other lists: with three texts, myselfWords
      // and optionJumpId need three entries each.
      const choices = listOf(story.textOptions).length;
      const wrong = (field: string) => report(`id${id} ${field} 不对 `);
      // "%d" in the shopper's line stands for an offer, which only `optionEffects1` gives.
      if (optionEffects1 === 0 && String(shopperWord).includes('%d')) wrong('myselfWords');
      for (const field of ['myselfWords', 'optionJumpId']) if (listOf(story[field]).length !== choices) wrong(field);
      const effects = listOf(story.optionEffects2);
      // This list may be empty or absent, but once it has entries it needs one for each choice.
      if (effects.length > 0 && effects.length !== choices) wrong('optionEffects2');
      // Looks up each entry, including 0, and counts from 1 in the line: a wrong id at index 0 is
      // called the first.
      const eachIn = (field: string, table: string) => {
        for (const [at, entry] of listOf(story[field]).entries()) if (!row(table, entry)) report(`id${id} ${field} 第${at + 1}个id:${entry} 不对 `);
      };
      eachIn('optionJumpId', STORIES);
      // Only the number 0 stands for no effect. Any other value, even a missing one, is looked up
      // among the options.
      if (optionEffects1 !== 0 && !row(OPTIONS, optionEffects1)) wrong('optionEffects1');
      eachIn('optionEffects2', OPTIONS);
      // This list has no fixed length, but each entry must be the id of a story.
      eachIn('failBargainIds', STORIES);
    }
  },
};
