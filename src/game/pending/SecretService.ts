import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    SecretService: SecretService;
  }
}

/** The secret realm. */
export class SecretService {
  allRed(): boolean {
    return false;
  }
  /** Stage of its idle chest; "4jieduan" is full. */
  getAwradIcon(): string {
    return '';
  }
}
register('SecretService', SecretService);
