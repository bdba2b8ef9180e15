/** A page of a book: a picture on the left, text on the right. */
export interface BookDetailRow {
  id: number;
  /** The book that the page belongs to. */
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
