/** All of it is counted from the middle of the screen. The water begins here. */
export const SURFACE = 84;
/** Half a screen, and a little more: beyond it fish turn round. */
export const ENDS = 560;
/** The boat: how far it goes (the crew never stands behind a button), where it comes from, and how high it lies. */
export const BOAT = { range: [-205, 250], from: -760, y: 102 } as const;
/** Where the line leaves the boat, and how long it is while the hook swings. */
export const LINE = { y: 122, rest: 84 } as const;
/** The end of every line. */
export const DEEPEST = -280;
/** As far as one sees by the light of the sonar. */
export const WINDOW = { radius: 150, y: -126 } as const;
