import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    MailService: MailService;
  }
}

/** The mailbox. */
export class MailService {
  /** Adds a mail that the client writes itself, at most once. */
  addCodMail(_id: number, _title: string): void {}
}
register('MailService', MailService);
