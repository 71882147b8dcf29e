/** A refusal that the app is meant to meet. */
export class Refusal extends Error {
  status: number;
  body: object;
  constructor(status: number, body: { message?: string }) {
    super(body.message);
    this.status = status;
    this.body = body;
  }
}

/** Throw it to answer with an error status: `throw refuse(404, 'No such room')`. */
export const refuse = (status: number, message: string, more: object = {}) =>
  new Refusal(status, { message, ...more });
