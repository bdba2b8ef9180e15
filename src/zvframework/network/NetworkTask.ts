/** A request of the queue: what it carries, and the listener for its answer. */
export class NetworkTask<Request = unknown, Response = unknown> {
  constructor(
    private readonly requestData: Request,
    private readonly callback: (response: Response | null) => void,
    /** Nobody is shown that it runs. */
    private readonly background = false,
  ) {}
  response: Response | null = null;

  getRequestData(): Request {
    return this.requestData;
  }
  isBackgroundEnabled(): boolean {
    return this.background;
  }
  triggerResponseCallback(): void {
    this.callback(this.response);
  }
}
