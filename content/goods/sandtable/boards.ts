/** A castle at the beginning of a battle. */
export interface BoardPoint {
  /** 0: free. 1: the player's. 2 and above: opponents, who also fight each other. */
  camp: number;
  /** Fighters that the castle holds without any fields, and has at the start. */
  limit: number;
  /** Whether all its fields belong to it from the start. */
  full?: true;
}
/**
 * A board of nine rows, with an odd number of columns, at most eleven. A capital letter is a castle, and its small letters are the fields around it,
 * which touch each other. `.` is a free field, `#` a stone, `##` a cat that blocks two fields, and a blank is a hole. `gifts`: row and column of each
 * gift.
 */
export interface Board {
  rows: readonly string[];
  points: Readonly<Record<string, BoardPoint>>;
  gifts?: readonly (readonly [row: number, col: number])[];
}

const me = (limit = 30, full?: true): BoardPoint => ({ camp: 1, limit, ...(full && { full }) });
const foe = (limit = 30, camp = 2, full?: true): BoardPoint => ({ camp, limit, ...(full && { full }) });
const free = (limit = 20): BoardPoint => ({ camp: 0, limit });

/** Returns the board seen from the other side, with other castles. */
const mirrored = ({ rows, gifts = [] }: Board, points: Board['points']): Board => ({
  rows: rows.map((row) => [...row].reverse().join('')),
  points,
  gifts: gifts.map(([row, col]) => [row, rows[0]!.length - 1 - col]),
});
/** Returns the same board with other castles. */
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

/** The boards, by the names that stages use. */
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
  // Boards for fights in which the boss has been growing for a while already
  boss1: again(first, { A: me(60), B: foe(90, 2), C: free() }),
  boss2: again(corners, { A: me(60), B: foe(110, 2), C: free(), D: free() }),
  boss3: again(ring, { A: me(60), B: foe(140, 2, true), C: free(40), D: free(), E: free() }),
  boss4: again(pincer, { A: me(60), B: foe(70, 2), D: foe(70, 2), E: free(), F: free() }),
  boss5: again(bridges, { A: me(60), B: foe(140, 2), C: free(), D: free() }),
};
