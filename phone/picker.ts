import { allGames, type Game, games } from '../sdkConfig/games.ts';
import { blocks, outlined } from '../shell/look/markup.ts';
import { onTap } from './onTap.ts';
import { takeLeft } from './wayBack.ts';

const STILL = 'still.webp';

/** Whoever comes back has the pictures already: for so long the hall waits for them, to open whole. */
const PATIENCE_MS = 300;

/** Shows the games over the empty hall and waits until the player has chosen one; answers its folder. */
export async function pickGame(): Promise<string> {
  const picker = document.createElement('main');
  picker.className = 'phone picker';
  picker.innerHTML = `<div class="frame">
    ${blocks('一起玩吧', ['red', 'blue', 'green', 'pink'])}
    ${allGames.map(card).join('')}
  </div>`;
  const whole = showPictures(picker);
  void whole.then(() => letMove(picker));
  const left = takeLeft();
  if (left) await Promise.race([whole, new Promise((over) => setTimeout(over, PATIENCE_MS))]);
  document.body.append(picker);
  return new Promise((resolve) => {
    for (const [at, button] of picker.querySelectorAll('button').entries()) {
      const game = allGames[at]!;
      const folder = folderOf(game);
      if (left.includes(`/${folder}/`)) wear(game, button, 'closes');
      onTap(button, () => {
        if (picker.inert) return;
        wear(game, button, 'opens');
        showWhole();
        picker.inert = true;
        resolve(spread(picker).then(() => folder));
      });
    }
  });

  /** The colours of a game's page spread from its card, or gather there again. */
  function wear(game: Game, card: Element, way: 'opens' | 'closes'): void {
    const { x, y, width, height } = card.getBoundingClientRect();
    picker.className = `phone picker ${game} ${way}`;
    picker.style.setProperty('--card', `${x + width / 2}px ${y + height / 2}px`);
    card.classList.add(way);
  }
}

/** Browsers bring a page back as large as it was left: whoever has enlarged the hall shall find all games in it. */
function showWhole(): void {
  document
    .querySelector('meta[name=viewport]')
    ?.setAttribute('content', 'width=device-width, initial-scale=1, maximum-scale=1');
}

/**
 * Ends when the colours have reached the edges, or when they are cut off, as by a phone that begins to save power.
 * Whoever wants less motion waits for nothing.
 */
async function spread(picker: Element): Promise<void> {
  const motions = picker.getAnimations({ subtree: true });
  const colours = motions.find(
    (motion) => motion instanceof CSSAnimation && motion.animationName === 'spread',
  );
  await colours?.finished.catch(() => {});
}

/** Each card's picture comes whole: a world without its hero looks broken. */
async function showPictures(picker: Element): Promise<void> {
  const scenes = [...picker.querySelectorAll('.scene')];
  await Promise.all(
    scenes.map(async (scene) => {
      await Promise.allSettled([...scene.querySelectorAll('img')].map((picture) => picture.decode()));
      scene.classList.add('whole');
    }),
  );
}

/** Who moves comes after all that stands still, so that a slow network leaves no card empty for long. */
async function letMove(picker: Element): Promise<void> {
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  for (const still of picker.querySelectorAll<HTMLImageElement>(`[src$="${STILL}"]`)) {
    const moves = new Image();
    moves.src = still.src.replace(STILL, 'moves.webp');
    await moves.decode().then(
      () => still.replaceWith(moves),
      () => {},
    );
  }
}

const folderOf = (game: Game) => `games/${game}`;

function card(game: Game, at: number): string {
  const { name, line } = games[game];
  const folder = folderOf(game);
  return `<button class="toy ${game}" aria-label="${name}" style="--late:${at * 60}ms">
    <span class="name title">${outlined(name)}</span>
    <span class="line">${outlined(line)}</span>
    <span class="scene">
      <img class="world" src="${folder}/card/world.webp" alt="">
      <img src="${folder}/card/${STILL}" alt="">
    </span>
  </button>`;
}
