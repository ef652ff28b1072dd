import { soundPlayer } from '../engine/SoundPlayer.ts';
import { readStored, store } from '../engine/storage.ts';
import { timer } from '../engine/timer.ts';

const FOLDER = 'sound/';
const file = (name: string): string => (name.includes('.') ? name : `${name}.mp3`);

/** The frame in which an effect was last asked for. */
let lastEffect = -1;

/** Music, effects and spoken lines of the game, by name. */
export const Sound = {
  BGM: 'bgm_city.mp3',
  BGM_FIGHT: 'bgm_fight.mp3',
  BGM_AD: 'bgm_adventure.mp3',
  BTN: 'btn.mp3',
  GET_AWARD: 'get_award.mp3',
  /** The folder, for callers who load a sound's file before it is played. */
  path: FOLDER,

  get isBGM(): boolean {
    return soundPlayer.musicOn;
  },
  set isBGM(on: boolean) {
    soundPlayer.musicOn = on;
  },
  /** Whether effects and spoken lines are heard. */
  get isEffect(): boolean {
    return soundPlayer.effectsOn;
  },
  set isEffect(on: boolean) {
    soundPlayer.effectsOn = on;
  },

  playBGM(name: string): void {
    soundPlayer.playMusic(FOLDER + file(name));
  },
  playEffect(name: string): void {
    lastEffect = timer.frame;
    soundPlayer.playEffect(FOLDER + file(name));
  },
  /** Plays the sound of a tapped button, unless its action plays an effect of its own. */
  click(): void {
    const { frame } = timer;
    timer.callLater({}, () => {
      if (lastEffect < frame) Sound.playEffect(Sound.BTN);
    });
  },
  getEffectName(skill: string): string {
    return file(skill);
  },
  /** `done` is called when the line ends, also if it couldn't be played, but never before this returns. */
  playHeroVoice(name: string, _times = 1, done: () => void = () => {}): void {
    soundPlayer.playVoice(FOLDER + file(name), done);
  },
  stopHeroVoice(name: string): void {
    soundPlayer.stopVoice(FOLDER + file(name));
  },
  /** "1" or "0". */
  setIsBGM(on: string): void {
    Sound.isBGM = on === '1';
    store('isBGM', on);
  },
};
Sound.isBGM = readStored('isBGM') !== '0';
Sound.isEffect = readStored('isEffect') !== '0';
