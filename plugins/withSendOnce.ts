import { readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";

import { CodeGenerator, type ConfigPlugin, withMainApplication } from "expo/config-plugins";

const factory = "SendOnceClientFactory";

/** Has Android's requests go through a client that sends each of them only once. */
const withSendOnce: ConfigPlugin = (app) =>
  withMainApplication(app, (config) => {
    const { path, contents } = config.modResults;
    const source = readFileSync(join(__dirname, `${factory}.kt`), "utf8");
    const home = /^package .*/.exec(contents)![0];
    writeFileSync(join(dirname(path), `${factory}.kt`), source.replace(/^package .*/, home));
    config.modResults.contents = CodeGenerator.mergeContents({
      src: contents,
      tag: factory,
      comment: "//",
      anchor: "super.onCreate()", // Before anything can ask for a client.
      offset: 1,
      newSrc: `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(${factory}(this))`,
    }).contents;
    return config;
  });

export default withSendOnce;
