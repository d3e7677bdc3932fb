// package-lock.json keeps the two versions together, and the phone's build still compares them.
module.exports = () => ({ ok: true });
