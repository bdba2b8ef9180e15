import { freeMoney, MOST } from './tables/freeMoney';
import { readTables } from './tables/readTables';

// `npx tsx tools/checkMoney.ts` after each change of a price: who can live without work? `npm test` asks the same.
const ways = freeMoney(await readTables());
for (const { what, aDay } of ways) console.log(`${aDay > MOST ? '✗' : ' '} ${aDay.toFixed(0).padStart(6)} 元 a day: ${what}`);
const tooMany = ways.filter(({ aDay }) => aDay > MOST).length;
console.log(`${tooMany} ways bring more than ${MOST} 元 a day without work`);
process.exitCode = tooMany > 0 ? 1 : 0;
