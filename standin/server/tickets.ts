import { randomUUID } from 'node:crypto';

const MOST = 1000;

/** Secrets that were handed out and are asked for again: sign-in tokens, sessions, login tokens. */
export class Tickets {
  private readonly purposes = new Map<string, string>();

  give(purpose: string): string {
    const ticket = randomUUID().replaceAll('-', '');
    this.purposes.set(ticket, purpose);
    if (this.purposes.size > MOST) this.purposes.delete(this.purposes.keys().next().value!);
    return ticket;
  }

  isGood(ticket: string | undefined, purpose: string): boolean {
    return ticket !== undefined && this.purposes.get(ticket) === purpose;
  }
}
