import { randomUUID } from "node:crypto";
import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { basename, extname, join } from "node:path";

import type { Context } from "hono";

import { emojiFile, split } from "./emoji";
import { drawPhoto } from "./photo";
import { drawPoster } from "./poster";

/** Pictures that were served lately, by address and size, for every platform of this process. */
const cache = new Map<string, Promise<Buffer>>();
const cacheSize = 500;

/** The pictures of the home screen's last tiles, which the app knows by address. */
const tiles: Record<string, string> = {
  "customer-service": "☎️",
  "shopping-bag": "🛍️",
  rider: "🛵",
  rating: "⭐",
};

/** The static file server: gives features pictures, and serves them at the size that is asked for. */
export class Pictures {
  #uploads = new Map<string, File>();

  constructor(private server: string) {}

  /** What records without a picture hold. */
  get none() {
    return `${this.server}/upload/default/default_image.png`;
  }

  /** One that ships with the app, such as its logo. */
  app = (name: string) => `${this.server}/upload/app/${name}`;

  /** One of the platform's own, from `backend/images`. */
  own = (name: string) => `${this.server}/upload/own/${name}`;

  /** An emoji by itself. */
  icon = (emoji: string) => this.#draw("icon", emoji);

  /** Emojis on a background in their colours, the first one in the middle: `photo("🍜🥢🌶️")`. */
  photo = (emojis: string) => this.#draw("photo", emojis);

  /** A wide photo. */
  banner = (emojis: string) => this.#draw("banner", emojis);

  /** An offer in words, beside its emojis: `poster([1200, 480], "💐🌸", "Flowers today")`. */
  poster([width, height]: [number, number], emojis: string, title: string, text = "") {
    return this.#draw("poster", emojis, `${width}x${height}|${title}|${text}|`);
  }

  /** Keeps a file that someone has uploaded, and returns its address. */
  keep(file: File) {
    const name = `${randomUUID()}${extname(file.name)}`;
    this.#uploads.set(name, file);
    return `${this.server}/upload/files/${name}`;
  }

  /** Keeps a picture that came as a data address, and returns an address of its own. */
  keepData(address: string) {
    const [, type = "", data = ""] = /^data:([^;]+);base64,(.+)$/s.exec(address) ?? [];
    const file = new File([Buffer.from(data, "base64")], `photo.${type.split("/")[1]}`, { type });
    return data ? this.keep(file) : "";
  }

  serve = async (c: Context) => {
    const [path = "", ...queries] = c.req.url.split("?"); // The app may add a second "?".
    const [kind = "", name = ""] = path.split("/").slice(-2).map(decodeURIComponent);
    const upload = this.#uploads.get(name);
    if (upload && !upload.type.startsWith("image/")) {
      // A page of somebody's own would run beside the app, and read its sign-in.
      const type = /^(audio|video)\//.test(upload.type) ? upload.type : "application/octet-stream";
      const headers = { "Content-Type": type, "X-Content-Type-Options": "nosniff" };
      return c.body(upload.stream(), 200, headers);
    }

    const query = new URLSearchParams(queries.join("&"));
    const size = readSize(query);
    const key = `${kind}/${name}?${query.toString()}`;
    const picture = cache.get(key) ?? this.#read(kind, name, size, upload).then(resize(size));
    cache.delete(key);
    cache.set(key, picture);
    if (cache.size > cacheSize) cache.delete([...cache.keys()][0]!);
    try {
      return c.body(new Uint8Array(await picture), 200, { "Content-Type": "image/webp" });
    } catch {
      cache.delete(key);
      return c.notFound();
    }
  };

  #draw(kind: "icon" | "photo" | "banner" | "poster", emojis: string, words = "") {
    for (const emoji of split(emojis)) {
      const file = emojiFile(emoji);
      if (!existsSync(file))
        throw new Error(`Add ${emoji} as ${file}, from the npm package @lobehub/fluent-emoji-3d`);
    }
    return `${this.server}/upload/${kind}/${encodeURIComponent(words + emojis)}.png`;
  }

  async #read(kind: string, name: string, { width = 0, height = 0 }: Size, upload?: File) {
    if (upload) return Buffer.from(await upload.arrayBuffer());
    const emojis = basename(name, ".png");
    if (kind === "icon") return readFile(emojiFile(emojis));
    if (kind === "tiles") return readFile(emojiFile(tiles[emojis] ?? ""));
    if (kind === "poster") {
      const [shape = "", title, text, things = ""] = emojis.split("|");
      const [wide = 0, high = 0] = shape.split("x").map(Number);
      return drawPoster(things, [title, text], wide, high);
    }
    const proportions = { photo: [900, 600], banner: [1200, 500] }[kind];
    if (proportions) {
      const [wide = 0, high = 0] = proportions;
      const scale = Math.max(width / wide, height / high) || 1;
      return drawPhoto(emojis, Math.ceil(wide * scale), Math.ceil(high * scale));
    }
    const folder = kind === "app" ? "../../src/assets/images" : "../images";
    return readFile(join(__dirname, folder, basename(name)));
  }
}

interface Size {
  width?: number;
  height?: number;
  blur?: number;
  quality?: number;
}

function readSize(query: URLSearchParams): Size {
  const number = (name: string, most: number) =>
    Math.min(most, Math.round(Number(query.get(name)))) || undefined;
  return {
    width: number("w", 2000),
    height: number("h", 2000),
    blur: number("blur", 100),
    quality: number("q", 100),
  };
}

const resize =
  ({ width, height, blur, quality = 80 }: Size) =>
  async (picture: Buffer) => {
    const { default: sharp } = await import("sharp");
    const image = sharp(picture).rotate(); // As the photo's own orientation says.
    if (width || height) image.resize({ width, height });
    if (blur) image.blur(blur);
    return image.webp({ quality }).toBuffer();
  };
