import { type GameCard, games } from '../shell/look/games.ts';
import { blocks, outlined } from '../shell/look/markup.ts';

/** Shows the games over the empty hall and waits until the player has chosen one; answers its folder. */
export function pickGame(cameFrom = document.referrer): Promise<string> {
  const picker = document.createElement('main');
  picker.className = 'phone picker';
  picker.innerHTML = `<div class="frame">
    ${blocks('一起玩吧', ['red', 'blue', 'green', 'pink'])}
    ${games.map(card).join('')}
  </div>`;
  document.body.append(picker);
  return new Promise((resolve) => {
    for (const [at, button] of picker.querySelectorAll('button').entries()) {
      const { folder, look } = games[at]!;
      if (cameFrom.includes(`/${folder}/`)) wear(look, button, 'closes');
      button.addEventListener('click', () => {
        wear(look, button, 'opens');
        // The page stays until the game's own has come.
        picker.inert = true;
        resolve(folder);
      });
    }
  });

  /** The colours of a game's page spread from its card, or gather there again. */
  function wear(look: string, card: Element, way: 'opens' | 'closes'): void {
    const { x, y, width, height } = card.getBoundingClientRect();
    picker.className = `phone picker ${look} ${way}`;
    picker.style.setProperty('--card', `${x + width / 2}px ${y + height / 2}px`);
    card.classList.add(way);
  }
}

function card({ folder, name, line, look }: GameCard, at: number): string {
  return `<button class="toy ${look}" aria-label="${name}" style="--late:${at * 60}ms">
    <span class="name title">${outlined(name)}</span>
    <span class="line">${outlined(line)}</span>
    <span class="scene">
      <img class="world" src="${folder}/card/world.webp" alt="">
      <picture>
        <source srcset="${folder}/card/still.webp" media="(prefers-reduced-motion: reduce)">
        <img src="${folder}/card/moves.webp" alt="">
      </picture>
    </span>
  </button>`;
}
