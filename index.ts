// First, since the navigator reads the page's address as soon as it loads.
import "./shell/links/startPage"
import "expo-router/entry"
