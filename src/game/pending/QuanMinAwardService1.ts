import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    QuanMinAwardService1: QuanMinAwardService1;
  }
}

/** The server-wide awards that go with the tower. */
export class QuanMinAwardService1 {
  /** The main tower's floor may have changed. */
  getMsg(): void {}
}
register('QuanMinAwardService1', QuanMinAwardService1);
