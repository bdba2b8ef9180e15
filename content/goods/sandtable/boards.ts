/** A castle as the battle finds it. */
export interface BoardPoint {
  /** 0 nobody's, 1 the player's, the others against him, and against each other. */
  camp: number;
  /** How many it holds before it has any fields; so many are there at the start. */
  limit: number;
  /** All its fields are its own from the start. */
  full?: true;
}
/**
 * Nine rows, and at most eleven columns, an odd number of them. A capital is a castle, its small letters the fields round it; they touch. `.` is
 * anybody's, `#` lies in the way (two beside each other are the cat), a blank is a hole. Gifts: row and column.
 */
export interface Board {
  rows: readonly string[];
  points: Readonly<Record<string, BoardPoint>>;
  gifts?: readonly (readonly [row: number, col: number])[];
}

const me = (limit = 30, full?: true): BoardPoint => ({ camp: 1, limit, ...(full && { full }) });
const foe = (limit = 30, camp = 2, full?: true): BoardPoint => ({ camp, limit, ...(full && { full }) });
const free = (limit = 20): BoardPoint => ({ camp: 0, limit });

/** The same table from the other side. */
const mirrored = ({ rows, gifts = [] }: Board, points: Board['points']): Board => ({
  rows: rows.map((row) => [...row].reverse().join('')),
  points,
  gifts: gifts.map(([row, col]) => [row, rows[0]!.length - 1 - col]),
});
/** The same table with others on it. */
const again = ({ rows, gifts = [] }: Board, points: Board['points']): Board => ({ rows, points, gifts });

/** The first board: two sides, and a neutral castle between them. */
const first: Board = {
  rows: [
    '...........', //
    '....ccc....',
    'aaa.cCc.bbb',
    'aaa.ccc.bbb',
    'aAa.....bBb',
    'aaa.....bbb',
    'aaa.....bbb',
    '...........',
    '.....##....',
  ],
  points: { A: me(), B: foe(20), C: free(15) },
  gifts: [[5, 5]],
};
const corners: Board = {
  rows: [
    '......bbbbb', //
    '......bbBbb',
    'cc....bbbbb',
    'cC......bbb',
    'cc.##....dd',
    'aaa......Dd',
    'aaaaa....dd',
    'aaAaa......',
    'aaaaa......',
  ],
  points: { A: me(), B: foe(), C: free(), D: free() },
  gifts: [[4, 6]],
};
const middle: Board = {
  rows: [
    'aaaa...bbbb', //
    'aaaa...bbbb',
    'aAaa...bbBb',
    'aaa.....bbb',
    '....ccc....',
    '....cCc....',
    '....ccc....',
    '...ccccc...',
    '##.........',
  ],
  points: { A: me(), B: foe(), C: free() },
  gifts: [[7, 5]],
};
const corner: Board = {
  rows: [
    'aaaa...bbbb', //
    'aaaa...bbbb',
    'aAaa...bbBb',
    'aaa.....bbb',
    '....ccc....',
    'ee..cCc..ff',
    'eE..ccc..Ff',
    'ee.......ff',
    '##.........',
  ],
  points: { A: me(40), B: foe(60, 2), C: foe(50, 3), E: free(), F: free() },
  gifts: [[8, 5]],
};
const gates: Board = {
  rows: [
    'aaaa.#.bbbb', //
    'aaaa.#.bbbb',
    'aaaa...bbbb',
    'aAaa.#.bbBb',
    'aaaa.#.bbbb',
    '.....#.....',
    '.ccc...ddd.',
    '.cCc.#.dDd.',
    '.ccc.#.ddd.',
  ],
  points: { A: me(), B: foe(), C: free(), D: free() },
  gifts: [[2, 5]],
};
const river: Board = {
  rows: [
    '.bbbb.bbbb.', //
    '.bbbbBbbbb.',
    '.bbbbbbbbb.',
    '...........',
    '  .     .  ',
    '...........',
    '.aaaaaaaaa.',
    '.aaaaAaaaa.',
    '.aaaa.aaaa.',
  ],
  points: { A: me(), B: foe() },
  gifts: [
    [4, 2],
    [4, 8],
  ],
};
const bridges: Board = {
  rows: [
    '.bbbb.bbbb.', //
    '.bbbbBbbbb.',
    '.bbb...bbb.',
    'cc.......dd',
    'cC  . .  Dd',
    'cc.......dd',
    '.aaa...aaa.',
    '.aaaaAaaaa.',
    '.aaaa.aaaa.',
  ],
  points: { A: me(40), B: foe(60), C: free(), D: free() },
  gifts: [[4, 4]],
};
const pincer: Board = {
  rows: [
    'bbb.....ddd', //
    'bBb.....dDd',
    'bbb.....ddd',
    'bb.......dd',
    '...aaaaa...',
    'ee.aaaaa.ff',
    'eE.aaAaa.Ff',
    'ee.aaaaa.ff',
    '....##.....',
  ],
  points: { A: me(40), B: foe(40), D: foe(40), E: free(), F: free() },
  gifts: [[1, 5]],
};
const triangle: Board = {
  rows: [
    '....bbb....', //
    '...bbBbb...',
    '...bbbbb...',
    '##.........',
    '....cCc....',
    'aaaa.c.dddd',
    'aaaa...dddd',
    'aAaa...ddDd',
    'aaaa...dddd',
  ],
  points: { A: me(), B: foe(30, 2), C: free(), D: foe(30, 3) },
  gifts: [[8, 5]],
};
const island: Board = {
  rows: [
    'aaa     bbb', //
    'aAa.....bBb',
    'aaa ccc bbb',
    'aaa ccc bbb',
    ' .  cCc  . ',
    'ddd ccc eee',
    'ddd ccc eee',
    'dDd.....eEe',
    'ddd     eee',
  ],
  points: { A: me(), B: foe(), C: free(40), D: free(), E: foe(20) },
  gifts: [[7, 5]],
};
const stairs: Board = {
  rows: [
    'aaa........', //
    'aAa........',
    'aaacc......',
    'aaacc..##..',
    '...cCc.....',
    '...cccdd...',
    '......ddbbb',
    '......dDbBb',
    '......ddbbb',
  ],
  points: { A: me(), B: foe(), C: free(), D: free() },
  gifts: [[0, 9]],
};
const ring: Board = {
  rows: [
    '...bbbbb...', //
    '..bbbBbbb..',
    '...........',
    'dd..ccc..ee',
    'dDd.cCc.eEe',
    'dd..ccc..ee',
    '...........',
    '..aaaAaaa..',
    '...aaaaa...',
  ],
  points: { A: me(), B: foe(), C: free(40), D: free(), E: free() },
  gifts: [[4, 3]],
};
const crowd: Board = {
  rows: [
    'aaa.bbb.ddd', //
    'aAa.bBb.dDd',
    'aaa.bbb.ddd',
    '...........',
    '.....##....',
    '...........',
    'eee.fff.ggg',
    'eEe.fFf.gGg',
    'eee.fff.ggg',
  ],
  points: { A: me(60), B: free(), D: foe(), E: free(), F: free(), G: foe(20) },
  gifts: [[4, 0]],
};
const lanes: Board = {
  rows: [
    'aaaa.....bb', //
    'aAaa....bBb',
    'aaaa.....bb',
    '####.######',
    'cc.......dd',
    'cCc.....dDd',
    'cc.......dd',
    '######.####',
    '...........',
  ],
  points: { A: me(), B: foe(20), C: free(), D: foe(20) },
  gifts: [[8, 0]],
};
const spoon: Board = {
  rows: [
    '  aaaaaaa  ', //
    ' aaaaAaaaa ',
    '  aaaaaaa  ',
    '     .     ',
    '..ccc.ddd..',
    '..cCc.dDd..',
    '..ccc.ddd..',
    '.....bbb...',
    '....bbBbb..',
  ],
  points: { A: me(40), B: foe(60), C: free(), D: free() },
  gifts: [[4, 10]],
};
const four: Board = {
  rows: [
    'aaaa.c.bbbb', //
    'aAaa.C.bbBb',
    'aaaa.c.bbbb',
    'aaa.....bbb',
    '....##.....',
    'ddd.....eee',
    'dddd.f.eeee',
    'dDdd.F.eeEe',
    'dddd.f.eeee',
  ],
  points: { A: me(60), B: foe(30, 2), C: free(), D: foe(30, 3), E: foe(30, 4), F: free() },
  gifts: [[4, 7]],
};

/** By the name that a stage gives. */
export const boards: Readonly<Record<string, Board>> = {
  first,
  corners,
  middle,
  corner,
  gates,
  river,
  bridges,
  pincer,
  triangle,
  island,
  stairs,
  ring,
  crowd,
  lanes,
  spoon,
  four,
  first2: mirrored(first, { A: foe(50), B: me(), C: free(30) }),
  corners2: mirrored(corners, { A: me(60), B: foe(40, 2, true), C: free(), D: free() }),
  gates2: again(gates, { A: me(60), B: foe(), C: free(), D: foe(20) }),
  pincer2: again(pincer, { A: me(40), B: foe(50, 2), D: foe(50, 3), E: free(), F: free() }),
  triangle2: again(triangle, { A: foe(50, 2), B: me(40), C: free(), D: foe(50, 3) }),
  island2: again(island, { A: me(60), B: free(), C: foe(60, 2), D: free(), E: foe(60, 3) }),
  stairs2: mirrored(stairs, { A: foe(40, 2), B: me(), C: free(), D: free() }),
  ring2: again(ring, { A: me(), B: foe(30, 2), C: free(60), D: foe(20, 2), E: foe(20, 3) }),
  crowd2: again(crowd, { A: free(), B: foe(20, 2), D: foe(20, 3), E: me(), F: free(), G: foe(20, 4) }),
  lanes2: mirrored(lanes, { A: foe(60, 2), B: free(), C: free(), D: me(50) }),
  spoon2: again(spoon, { A: foe(60, 2), B: me(60), C: foe(40, 2), D: free() }),
  four2: again(four, { A: me(50), B: foe(60, 2), C: free(), D: foe(60, 3), E: foe(60, 2), F: free() }),
  // Those on whom a boss has grown for a while already
  boss1: again(first, { A: me(60), B: foe(90, 2), C: free() }),
  boss2: again(corners, { A: me(60), B: foe(110, 2), C: free(), D: free() }),
  boss3: again(ring, { A: me(60), B: foe(140, 2, true), C: free(40), D: free(), E: free() }),
  boss4: again(pincer, { A: me(60), B: foe(70, 2), D: foe(70, 2), E: free(), F: free() }),
  boss5: again(bridges, { A: me(60), B: foe(140, 2), C: free(), D: free() }),
};
