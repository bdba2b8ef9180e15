/** Options for an evening with others: sitting at 暖叔's fire, and eating from the big pot. */
export const [FIRESIDE, BIG_POT] = [503001890, 503001490];

/** Who sits at the fire in the evening, Sunday first: the guest, and a neighbour from the square who joins them. */
export const firesideSeats: readonly { name: string; npcName: string; neighbour: string }[] = [
  { name: '托尼老师', npcName: 'NPCTony', neighbour: 'NPCBaomihua' },
  { name: '老七', npcName: 'NPCBeggar', neighbour: 'NPCBaozi' },
  { name: '花爷', npcName: 'NPCBaomihua', neighbour: 'NPCTangRen' },
  { name: '宋姐', npcName: 'NPCHotel', neighbour: 'NPCBaozi' },
  { name: '麦麦提', npcName: 'Maimaiti', neighbour: 'NPCGuokui' },
  { name: '陆医生', npcName: 'NPCYiSheng', neighbour: 'NPCBaomihua' },
  { name: '汤婶', npcName: 'NPCNoodles', neighbour: 'NPCTangRen' },
];
