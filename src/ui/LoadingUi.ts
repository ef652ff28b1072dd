import { getGameObj, getInstance, register } from '../core/registry.ts';
import { TimeUtil } from '../core/TimeUtil.ts';
import { TweenManager } from '../core/TweenManager.ts';
import { loader } from '../engine/Loader.ts';
import { guard } from '../engine/report.ts';
import { timer } from '../engine/timer.ts';
import { stage } from './stage.ts';
import { DESIGN } from './views/BaseView.ts';
import { sceneView } from './views/scenes.ts';

interface Request {
  /** Groups of files, loaded one after the other. The bar fills in as many steps. */
  phases: readonly (readonly string[])[];
  done: (() => void) | undefined;
  isShow: boolean;
}

/** Heights of the bar and the hint on a stage of the design's size. */
const BAR_Y = 1191.5;
const TIP_Y = 1168;
const FILL_MS = 500;
const HINT_MS = 1500;
/** The ids of the hints in `tipsConfig`. */
const HINTS = { first: 1000, count: 11 } as const;
/** Below this level every player sees the same background. */
const SEASONED = 10;
/** On this day after the server's opening, background 6 shows. Later it is one of seven. */
const BIG_DAY = 3;

/** Loads files, behind a screen with a bar or unseen. Further calls wait in line. */
export class LoadingUi extends sceneView('Loading/Loading') {
  /** Calls back when all files have arrived or failed: `LoadingUi.showLoading(files, this.open, this)`. */
  static showLoading<T extends object>(
    files: readonly string[],
    done?: (this: T) => void,
    owner?: T,
    isShow = true,
  ): void {
    getInstance('LoadingUi').loadRes(files, done?.bind(owner as T), isShow);
  }

  #waiting: Request[] = [];
  #now: Request | undefined;
  /** The time from which the hint may change again. */
  #nextHint = 0;

  constructor() {
    super();
    this.bar.mask = this.barMask;
  }

  loadRes(files: readonly string[], done: (() => void) | undefined, isShow: boolean): void {
    this.#waiting.push({ phases: phasesOf(files), done, isShow });
    stage.addChild(this);
    if (this.#now) this.#showIfWanted();
    else this.loadNext();
  }
  loadNext(): void {
    this.#now = this.#waiting.shift();
    if (!this.#now) {
      this.removeSelf();
      return;
    }
    this.#showIfWanted();
    this.barMask.scaleX = 0;
    this.#nextHint = 0;
    this.#showGround(this.getBgResName(this.#now.isShow), () => this.#load(0));
  }
  /** Shows the bar if any call asks for it, even while files that load unseen come first. */
  #showIfWanted(): void {
    this.visible = [this.#now, ...this.#waiting].some((it) => it?.isShow);
  }

  /** Shows a background. Files wait for the first one, so that the screen isn't empty, but not for later ones. */
  #showGround(path: string, begin: () => void): void {
    const isBare = path !== '' && !this.bg.skin;
    if (path) {
      const show = () => {
        this.bg.skin = path;
        if (isBare) begin();
      };
      loader.load(path, { priority: 0, done: show });
    }
    if (!isBare) begin();
  }
  getBgResName(isShow: boolean): string {
    if (!isShow) return '';
    const player = getGameObj('UserDataModel') as { userLv: number } | undefined;
    if (!player || player.userLv < SEASONED) return 'HtmlRes/loadBg0.jpg';
    const servers = getGameObj('SelectServiceService') as { nowService?: { open_time: number } } | undefined;
    const day = TimeUtil.getDayByTime(servers?.nowService?.open_time ?? 0);
    const choice = day < BIG_DAY ? 6 : 7;
    return `HtmlRes/loadBg${day === BIG_DAY ? 6 : Math.floor(Math.random() * choice)}.jpg`;
  }

  #load(phase: number): void {
    const { phases } = this.#now!;
    const progress = (share: number) => {
      if (this.destroyed) return;
      this.#changeHint();
      this.#fillTo((phase + share) / phases.length);
    };
    const goOn = () => (phases[phase + 1] ? this.#load(phase + 1) : this.#end());
    const done = () => {
      // Destroyed: the player who waited for the files has left.
      if (!this.destroyed) this.#fillTo(1).call(goOn);
    };
    loader.load(phases[phase] ?? [], { priority: 0, progress, done });
  }
  #fillTo(share: number) {
    TweenManager.removeByTarget(this.barMask);
    return TweenManager.get(this.barMask).to({ scaleX: share }, this.visible ? FILL_MS : 0);
  }
  #changeHint(): void {
    if (timer.now < this.#nextHint) return;
    this.#nextHint = timer.now + HINT_MS;
    const hint = getInstance('TipsControl').getById(HINTS.first + Math.floor(Math.random() * HINTS.count));
    if (hint) this.tip.text = hint.text;
  }
  /** Calls back, and goes on with the next call in line. The callback may add one. */
  #end(): void {
    const { done } = this.#now!;
    if (done) guard('after loading', done);
    this.loadNext();
  }

  /** On taller screens the picture grows about its middle; bar and hint keep their places in it. */
  override refreshSize(): void {
    super.refreshSize();
    const { bg, barBg, bar, barMask, tip } = this;
    const scale = Math.max(1, this.height / DESIGN.height);
    bg.scale = scale;
    bg.pos((DESIGN.width / 2) * (1 - scale), (DESIGN.height / 2) * (1 - scale));
    for (const it of [barBg, bar, barMask]) it.scaleY = scale;
    bar.y = BAR_Y * scale + bg.y;
    barMask.y = bar.y;
    barBg.y = bar.y - ((barBg.height - bar.height) / 2) * scale;
    tip.y = TIP_Y * scale + bg.y - tip.height / 2;
  }
}
register('LoadingUi', LoadingUi);

const picture = (path: string): string => path.replace(/\.\w+$/, '.png');

/** The ".json" files are atlases and come last, each with its picture. Scenes are left out: the program has them. */
function phasesOf(files: readonly string[]): string[][] {
  const isAtlas = (path: string) => path.includes('.json');
  const first = files.filter((path) => !isAtlas(path));
  const atlases = files.filter((path) => isAtlas(path) && !path.startsWith('Game'));
  const phases = [
    first.flatMap((path) => (path.endsWith('.sk') ? [path, picture(path)] : [path])),
    atlases.flatMap((path) => [path, picture(path)]),
  ].filter((phase) => phase.length > 0);
  return phases.length ? phases : [[]];
}
