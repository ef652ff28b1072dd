import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    SecretService: SecretService;
  }
}

/** The secret realm. */
export class SecretService {
  /** The realm that the player is in; 0: none. */
  secretId = 0;
  allRed(): boolean {
    return false;
  }
  /** Stage of its idle chest; "4jieduan" is full. */
  getAwradIcon(): string {
    return '';
  }
}
register('SecretService', SecretService);
