import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    MarriageService: MarriageService;
  }
}

declare module '../../core/Message.ts' {
  interface EventData {
    RMARRIAGE_REDCHANGE: number;
  }
}

/** Weddings. */
export class MarriageService {
  /** The red packets that float about; null where none is. */
  showRedArr: (object | null)[] = [];
  /** With `claim`, opens the packet or says that it is gone. */
  refrehShowRed(_slot: number, _claim = false, _message = true): void {}
}
register('MarriageService', MarriageService);
