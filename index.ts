// First, since the navigator reads the page's address as soon as it loads.
import "./shell/oneShotParameters"
import "expo-router/entry"
