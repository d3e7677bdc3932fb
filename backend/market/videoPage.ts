import { html } from "hono/html";

import { webPage } from "../webPage";

/** An uploaded video, or a picture that moves in place of one. */
export const videoPage = (address: string | undefined, picture: () => string) =>
  webPage(
    "Video",
    html`<style>
        body {
          display: grid;
          place-items: center;
          height: 100vh;
          padding: 0;
          background: #1b2430;
        }
        video {
          width: 100%;
          height: 100%;
        }
        button {
          border: 0;
          background: none;
          font-size: 40px;
        }
        img {
          display: block;
          width: 96px;
        }
        .plays img {
          animation: swing 1s infinite alternate;
        }
        @keyframes swing {
          from {
            transform: rotate(-20deg);
          }
          to {
            transform: rotate(20deg) scale(1.2);
          }
        }
      </style>
      ${
        address
          ? html`<video controls playsinline src="${address}"></video>`
          : html`<button aria-label="Play" onclick="this.classList.toggle('plays')">
              <img src="${picture()}" />
            </button>`
      }`,
  );
