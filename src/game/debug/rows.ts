/** Buttons whose clicks are counted, each with the view that contains it. */
export interface UiButtonClickPointEventRow {
  id: number;
  groups: { viewName: string; parentViewName: string; selfPointEventId: string }[][];
}

declare module '@/cfg' {
  interface Tables {
    ui_button_click_point_event_db: UiButtonClickPointEventRow;
  }
}
