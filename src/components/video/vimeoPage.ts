/*
 * Builds the HTML text of a page around one Vimeo player, with the settings written into it when
 * the text is made. In the page, `start` runs once Vimeo's script has loaded: it creates the
 * player, sets volume and loop, and links messages in both directions. `tell` posts JSON text to
 * the React Native web view if there is one, else to the parent window.
 */
import { toAttribute } from "../theme/htmlPage";

interface Settings {
  /**
   * Goes through `toAttribute`, as it ends up inside a double-quoted attribute.
   */
  videoUrl: string;
  autoplay: boolean;
  loop: boolean;
  /**
   * Written into the script as a bare number, so 0.5 gives `player.setVolume(0.5)`; the player
   * takes 0 to 1.
   */
  volume: number;
}

/**
 * The page that plays a video. It tells the app `{"event","data"}`, also when there is no player to be
 * had, and does what `{"command","value"}` says.
 */
export const vimeoPage = ({ videoUrl, autoplay, loop, volume }: Settings) => `<!doctype html>
<html>
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no" />
    <style>
      html, body, #player, iframe { width: 100%; height: 100%; margin: 0; border: 0; }
      body { background: white; overflow: hidden; }
    </style>
  </head>
  <body>
    <div id="player" data-vimeo-url="${toAttribute(videoUrl)}"
      data-vimeo-autoplay="${autoplay}" data-vimeo-controls="false"></div>
    <script>
      function tell(event, data) {
        try {
          const text = JSON.stringify({ event, data });
          if (window.ReactNativeWebView) ReactNativeWebView.postMessage(text);
          else parent.postMessage(text, "*");
        } catch (error) {
          alert(error.message);
        }
      }
      function start() {
        const player = new Vimeo.Player("player");
        player.setVolume(${volume});
        player.setLoop(${loop});
        const names = { play: "play", loaded: "ready", pause: "pause", ended: "finish" };
        for (const name in names) player.on(name, (data) => tell(names[name], data));
        addEventListener("message", ({ data }) => {
          // The player's own frame speaks here too.
          if (typeof data !== "string" || !data.startsWith('{"command"')) return;
          const { command, value } = JSON.parse(data);
          player[command](value);
        });
      }
    </script>
    <script src="https://player.vimeo.com/api/player.js"
      onload="start()" onerror="tell('failure', {})"></script>
  </body>
</html>`;
