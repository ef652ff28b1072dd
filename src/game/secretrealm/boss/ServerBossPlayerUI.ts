import { DBCMD } from '../../../ui/widgets/DB.ts';
import type { UserUi } from '../../lead/UserUi.ts';
import type { Hunter } from './ServerBossService.ts';

/** The part of a skeleton event's name that marks the moment of a blow. */
const BLOW = 'playSkill';

/** A figure at the cross-server boss, and how it walks and strikes. */
export class ServerBossPlayerUI {
  readonly #figure: UserUi;
  readonly #landed: () => void;

  /** `landed` is called at each blow. */
  constructor(figure: UserUi, landed: () => void) {
    this.#figure = figure;
    this.#landed = landed;
  }

  init({ sex, fashion, mount, mountStage, mountSkinId }: Hunter): void {
    const figure = this.#figure;
    figure.setInfo(sex, fashion, mount, mountStage, 0, 1, 0, '', mountSkinId);
    for (const part of [figure.user, figure.mountDb]) {
      part?.setEventHandler((name) => name.includes(BLOW) && this.#landed());
    }
  }

  moveStart(): void {
    const { user, mountDb, isSeated } = this.#figure;
    user?.play(isSeated ? DBCMD.ZUOQI_MOVE : DBCMD.MOVE);
    mountDb?.play(DBCMD.MOVE);
  }
  /** Lets the figure strike once, and then stand again. */
  atkStart(over: () => void): void {
    const { user, mountDb } = this.#figure;
    mountDb?.play(DBCMD.STAND);
    user?.setCompleteHandler(() => {
      user.setCompleteHandler(undefined);
      this.#figure.stand();
      over();
    });
    user?.play(mountDb ? DBCMD.ZUOQI_ATK : DBCMD.ATK, false);
  }
}
