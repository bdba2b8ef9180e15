/** An open book: a picture on the left, writing on the right. */
export interface BookDetailRow {
  id: number;
  /** The book. */
  itemId: number;
  icon: string;
  title: string;
  text: string;
}

declare module '@/cfg' {
  interface Tables {
    book_detail_db: BookDetailRow;
  }
}
