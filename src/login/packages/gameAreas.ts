/** Every module of the first package: a class that registers itself is in the game as soon as its file is there. */
import.meta.glob(['../../game/**/*.ts', '!**/*.test.ts', '!**/samples.ts'], { eager: true });
