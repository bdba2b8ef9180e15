/** Icons of the game, as `icon/<name>`. Those in this list have the name of the emoji that is drawn for them. */
const sameName = `smiling-face-with-smiling-eyes steaming-bowl red-heart coin gem-stone high-voltage door mobile-phone backpack world-map brick
bento-box rice-ball bread glass-of-milk banana red-apple cookie chocolate-bar cup-with-straw potato soft-ice-cream toolbox wrapped-gift soap locked
delivery-truck graduation-cap money-bag alarm-clock gear speaker-high-volume bell envelope star trophy bed
radio clipboard speech-balloon cloud house stopwatch flexed-biceps
gloves bus raised-hand broom bone fish ear-of-corn sheaf-of-rice headstone scissors cut-of-meat battery handbag crown shopping-bags bicycle
deciduous-tree prohibited swing chess-pawn pick eyes`.split(/\s+/);

/**
 * Maps an icon's name to the name of the emoji drawn for it. The names in `sameName` come first,
 * paired with themselves, so `coin` gives `coin`. The entries written out below follow, so `food`
 * gives `steaming-bowl`. Later properties win, so a name that stands in both places takes the
 * value written below.
 */
export const icons: Record<string, string> = {
  ...Object.fromEntries(sameName.map((name) => [name, name])),
  'blue-bird': 'bird',
  mood: 'smiling-face-with-smiling-eyes',
  food: 'steaming-bowl',
  health: 'red-heart',
  video: 'clapper-board',
  hourglass: 'hourglass-not-done',
  minibus: 'minibus',
  season1: 'cherry-blossom',
  season2: 'sun',
  season3: 'maple-leaf',
  season4: 'snowflake',
};
