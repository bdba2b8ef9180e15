/** A request for the queue, with the listener for its answer. */
export class NetworkTask<Request = unknown, Response = unknown> {
  constructor(
    private readonly requestData: Request,
    private readonly callback: (response: Response | null) => void,
    /** Whether the request runs without a loading sign on the screen. */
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
