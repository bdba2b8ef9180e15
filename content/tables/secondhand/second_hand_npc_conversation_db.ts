import { iconOf, kindsOf, secondHandFlaws, sellers } from '#content/goods/secondhand';
import { rows } from '@/cfg';

const FIRST = 728_003_001;

export default rows(
  'second_hand_npc_conversation_db',
  'screens',
  sellers
    .flatMap((seller) => {
      const kinds = kindsOf(seller);
      return secondHandFlaws
        .filter(({ kind }) => kinds.includes(kind))
        .map(({ id, kind, flaw }) => {
          const own = seller.also?.find(([icon, what]) => icon === iconOf(kind) && what === flaw);
          return { npcId: seller.id, flawId: id, contents: [own?.[2] ?? seller.says[flaw]] };
        });
    })
    .map((row, i) => ({ id: FIRST + i, ...row })),
);
