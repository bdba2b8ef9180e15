/** Price in 元; `look` is drawn in `art/people/cloaks.ts`. */
export type Cloak = [id: number, name: string, price: number, look: string, desc: string];

export const cloaks: Cloak[] = [
  [104005101, '红披风', 88, 'red', '风一来，像是赶去救人。其实赶去买菜。'],
  [104005102, '紫斗篷', 128, 'violet', '转身要慢，不然自己踩住。'],
  [104005103, '蓑衣', 66, 'straw', '雨不认识它，但它认识雨两千年了。'],
];
