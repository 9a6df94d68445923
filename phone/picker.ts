import { type GameCard, games } from '../shell/look/games.ts';
import { blocks, outlined } from '../shell/look/markup.ts';

/** Shows the games over the empty hall and waits until the player has chosen one; answers its folder. */
export function pickGame(): Promise<string> {
  const picker = document.createElement('main');
  picker.className = 'phone picker';
  picker.innerHTML = `<div class="frame">
    ${blocks('一起玩吧', ['red', 'blue', 'green', 'pink'])}
    ${games.map(card).join('')}
  </div>`;
  document.body.append(picker);
  return new Promise((resolve) => {
    for (const button of picker.querySelectorAll('button')) {
      button.addEventListener('click', () => resolve(button.value));
    }
  });
}

function card({ folder, name, line, look }: GameCard, at: number): string {
  return `<button class="toy ${look}" value="${folder}" aria-label="${name}" style="animation-delay:${at * 60}ms">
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
